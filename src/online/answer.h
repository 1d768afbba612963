#pragma once

#include "platform/task.h"
#include "state/messages.h"

#include <memory>

/// The message for an answer other than 1 that the page has no words of its own for.
constexpr int refusalMessage(int answer) { return answer == 0 ? message::serverOutOfReach : message::requestRefused; }

/// A question to the game server that is under way:
///
///     const int answer = co_await game.online.PostGameMultiplayerFriendRemove(player);
///
/// The answer is 1 when it was done, 0 when none came, else the number of a refusal. Who lets go of the question, as a
/// screen does when it closes, gets none.
class Answer {
public:
    struct State {
        bool isHere = false;
        int success = 0;
    };

    bool isHere() const { return state->isHere; }
    void give(int success) const { *state = {true, success}; }
    std::weak_ptr<State> asker() const { return state; }

    bool await_ready() const { return isHere(); }
    void await_suspend(std::coroutine_handle<Task::promise_type> task) const
    {
        task.promise().awaited = {state, &state->isHere};
    }
    int await_resume() const { return state->success; }

private:
    std::shared_ptr<State> state = std::make_shared<State>();
};
