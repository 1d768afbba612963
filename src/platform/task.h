#pragma once

#include <coroutine>
#include <exception>
#include <memory>
#include <utility>

/// Work that spans frames. Its owner starts it: it runs at once up to its first co_await, goes on in later frames, and
/// ends with its owner.
class [[nodiscard]] Task {
public:
    struct promise_type {
        double pause = 0;                    ///< seconds until the task wants to go on
        std::shared_ptr<const bool> awaited; ///< if set, it goes on only once this is true

        Task get_return_object() { return Task(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        [[noreturn]] void unhandled_exception() { std::terminate(); }
    };

    Task(Task &&other) noexcept : handle(std::exchange(other.handle, {})) {}
    Task &operator=(Task &&other) noexcept
    {
        std::swap(handle, other.handle);
        return *this;
    }
    ~Task()
    {
        if (handle)
            handle.destroy();
    }

    bool isDone() const { return handle.done(); }
    /// Whether what it waits for, beside time, has happened.
    bool canGoOn() const { return !handle.promise().awaited || *handle.promise().awaited; }
    /// Runs up to the next co_await; gives the seconds it wants to wait there.
    double resume()
    {
        handle.promise().pause = 0;
        handle.promise().awaited.reset();
        handle.resume();
        return handle.promise().pause;
    }

private:
    explicit Task(std::coroutine_handle<promise_type> coroutine) : handle(coroutine) {}
    std::coroutine_handle<promise_type> handle;
};

struct Pause {
    double seconds;
    bool await_ready() const noexcept { return false; }
    void await_suspend(std::coroutine_handle<Task::promise_type> task) const noexcept
    {
        task.promise().pause = seconds;
    }
    void await_resume() const noexcept {}
};

/// co_await seconds(0.8): goes on in the first frame after that time, at the earliest in the next one.
inline Pause seconds(double duration) { return {duration}; }
inline Pause nextFrame() { return {0}; }
