#include "platform/frames.h"

#include <algorithm>

void Frames::tick(double elapsedSeconds)
{
    ++number;
    duration = std::min(elapsedSeconds, 0.1);
    now += duration;
    keys.beginFrame();
    for (std::size_t i = 0; i < components.size(); ++i)
        if (components[i]->takesPart() && !std::exchange(components[i]->hadFirstFrame, true))
            components[i]->firstFrame();
    for (std::size_t i = 0; i < components.size(); ++i)
        if (components[i]->takesPart())
            components[i]->frame();
    goOnWithTasks();
}

void Frames::start(Task task, const TaskOwner &owner)
{
    tasks.push_back({std::move(task), &owner});
    goOn(tasks.back());
}

void Frames::drop(const TaskOwner &owner)
{
    for (auto running = tasks.begin(); running != tasks.end();) {
        const auto next = std::next(running);
        if (running->owner == &owner) {
            running->owner = nullptr;
            if (!running->isRunning)
                tasks.erase(running);
        }
        running = next;
    }
}

void Frames::goOn(RunningTask &running)
{
    running.isRunning = true;
    running.due = now + running.task.resume();
    running.pausedIn = number;
    running.isRunning = false;
}

void Frames::goOnWithTasks()
{
    for (auto &running : tasks)
        if (running.owner && !running.task.isDone() && running.pausedIn < number && running.due <= now + 1e-6 &&
            running.task.canGoOn())
            goOn(running);
    tasks.remove_if([](const RunningTask &running) { return !running.owner || running.task.isDone(); });
}

Component::Component(Frames &gameFrames) : TaskOwner(gameFrames) { frames.components.push_back(this); }

Component::~Component() { std::erase(frames.components, this); }

void Component::setActive(bool shallBeActive)
{
    if (active == shallBeActive)
        return;
    active = shallBeActive;
    activatedIn = frames.number;
    if (!active)
        stopTasks();
}
