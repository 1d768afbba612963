#pragma once

#include "platform/keys.h"
#include "platform/task.h"

#include <list>
#include <vector>

class Component;
class TaskOwner;

/// The one loop of the game. A window calls tick() sixty times a second, a test whenever it likes.
class Frames {
public:
    /// A frame: freezes the keys, runs the first-frame steps and then the checks of the components that were active
    /// before it and still are, and goes on with the tasks that are due.
    void tick(double elapsedSeconds);

    /// Seconds that the frame stands for; a long one (a turn of the world) counts as a tenth of a second.
    double frameTime() const { return duration; }
    /// Of all frames so far.
    double time() const { return now; }

    Keys keys;

private:
    friend class Component;
    friend class TaskOwner;

    struct RunningTask {
        Task task;
        const TaskOwner *owner; ///< none: to be dropped
        bool isRunning = false;
        long pausedIn = 0; ///< the frame
        double due = 0;
    };

    void start(Task task, const TaskOwner &owner);
    void drop(const TaskOwner &owner);
    void goOn(RunningTask &running);
    void goOnWithTasks();

    std::vector<Component *> components;
    std::list<RunningTask> tasks;
    long number = 0;
    double duration = 0, now = 0;
};

/// Whoever starts tasks. They end when it ends or stops them.
class TaskOwner {
public:
    explicit TaskOwner(Frames &gameFrames) : frames(gameFrames) {}
    ~TaskOwner() { stopTasks(); }
    TaskOwner(const TaskOwner &) = delete;
    TaskOwner &operator=(const TaskOwner &) = delete;

    void start(Task task) { frames.start(std::move(task), *this); }
    /// A task that is just running goes on up to its next co_await.
    void stopTasks() { frames.drop(*this); }

protected:
    Frames &frames;
};

/// Takes part in the frames while it is active. Its tasks end when it is deactivated.
class Component : public TaskOwner {
public:
    explicit Component(Frames &gameFrames);
    virtual ~Component();

    bool isActive() const { return active; }

protected:
    void setActive(bool shallBeActive);
    /// Once, before the first check.
    virtual void firstFrame() {}
    /// The check of every frame.
    virtual void frame() = 0;

private:
    friend class Frames;
    bool takesPart() const { return active && activatedIn < frames.number; }

    bool active = false, hadFirstFrame = false;
    long activatedIn = 0;
};
