#include "engine/time/Scheduler.h"

#include "engine/Runtime.h"

namespace engine {
namespace {

struct Call : Task {
    double interval = 0, due = 0;
    int left = 1;  // 0 = endless
    std::function<void()> run;

    bool advance(double now, double) override {
        // Times are sums of frames: a hair before the mark is on the mark.
        if (now < due - 1e-9) return true;
        const bool isOver = left == 1;
        if (left > 1) --left;
        // Less than one interval late keeps the rhythm; more starts it anew, so nothing catches up.
        due = now - due < interval ? due + interval : now + interval;
        if (isOver) isCancelled = true;
        const auto keep = run;
        keep();
        return !isOver;
    }
};

struct FrameCall : Task {
    std::function<void()> run;
    bool advance(double, double) override {
        const auto keep = run;
        keep();
        return true;
    }
};

}  // namespace

struct TweenTask : Task {
    enum class Property { x, y, scaleX, scaleY, alpha, rotation, own };
    struct Change {
        Property property;
        std::function<double()> get;
        std::function<void(double)> set;
        double start, end;
    };

    Node* target = nullptr;
    std::shared_ptr<Owner::Life> targetLife;
    std::vector<Change> changes;
    double duration = 0, wait = 0, passed = 0;
    Ease ease = Ease::linear;
    bool hasStarted = false;
    std::optional<bool> visibleAtEnd;
    std::function<void()> onStart, onUpdate, onComplete;
    std::vector<std::shared_ptr<Task>>* others = nullptr;

    void add(Property property, std::function<double()> get, std::function<void(double)> set, double end) {
        changes.push_back({property, std::move(get), std::move(set), 0, end});
    }

    void start() {
        hasStarted = true;
        // Of two tweens on one property the later one holds.
        for (const auto& each : *others) {
            auto* other = dynamic_cast<TweenTask*>(each.get());
            if (!other || other == this) {
                if (other == this) break;
                continue;
            }
            if (other->target != target) continue;
            std::erase_if(other->changes, [this](const Change& theirs) {
                return theirs.property != Property::own &&
                       std::ranges::any_of(
                           changes, [&](const Change& ours) { return ours.property == theirs.property; });
            });
        }
        for (Change& change : changes) change.start = change.get();
        if (onStart) onStart();
    }

    bool advance(double, double frame) override {
        if (targetLife && !targetLife->isAlive) return false;
        passed += frame;
        if (passed < wait - 1e-9) return true;
        if (!hasStarted) start();
        if (isGone()) return false;
        const double share = duration <= 0 ? 1 : std::clamp((passed - wait + 1e-9) / duration, 0.0, 1.0);
        const double rest = 1 - share;
        const double eased = ease == Ease::out  ? 1 - rest * rest * rest
                             : ease == Ease::in ? share * share * share
                                                : share;
        for (std::size_t i = 0; i < changes.size(); ++i) {
            const Change& change = changes[i];
            change.set(share >= 1 ? change.end : change.start + (change.end - change.start) * eased);
        }
        if (onUpdate) onUpdate();
        if (share < 1 || isGone()) return !isGone();
        if (visibleAtEnd && target) target->setVisible(*visibleAtEnd);
        isCancelled = true;  // gone before its completion runs
        if (onComplete) {
            const auto keep = onComplete;
            keep();
        }
        return false;
    }
};

Tween& Tween::x(double end) {
    Node* node = task->target;
    task->add(
        TweenTask::Property::x, [node] { return node->x(); }, [node](double v) { node->setX(v); }, end);
    return *this;
}
Tween& Tween::y(double end) {
    Node* node = task->target;
    task->add(
        TweenTask::Property::y, [node] { return node->y(); }, [node](double v) { node->setY(v); }, end);
    return *this;
}
Tween& Tween::scale(double end) { return scaleX(end).scaleY(end); }
Tween& Tween::scaleX(double end) {
    Node* node = task->target;
    task->add(
        TweenTask::Property::scaleX, [node] { return node->scaleX(); },
        [node](double v) { node->setScaleX(v); }, end);
    return *this;
}
Tween& Tween::scaleY(double end) {
    Node* node = task->target;
    task->add(
        TweenTask::Property::scaleY, [node] { return node->scaleY(); },
        [node](double v) { node->setScaleY(v); }, end);
    return *this;
}
Tween& Tween::alpha(double end) {
    Node* node = task->target;
    task->add(
        TweenTask::Property::alpha, [node] { return node->alpha(); }, [node](double v) { node->setAlpha(v); },
        end);
    return *this;
}
Tween& Tween::rotation(double end) {
    Node* node = task->target;
    task->add(
        TweenTask::Property::rotation, [node] { return node->rotation(); },
        [node](double v) { node->setRotation(v); }, end);
    return *this;
}
Tween& Tween::value(std::function<double()> get, std::function<void(double)> set, double end) {
    task->add(TweenTask::Property::own, std::move(get), std::move(set), end);
    return *this;
}
Tween& Tween::visibleAtEnd(bool visible) { return task->visibleAtEnd = visible, *this; }
Tween& Tween::delay(double seconds) { return task->wait = seconds, *this; }
Tween& Tween::ease(Ease ease) { return task->ease = ease, *this; }
Tween& Tween::onStart(std::function<void()> call) { return task->onStart = std::move(call), *this; }
Tween& Tween::onUpdate(std::function<void()> call) { return task->onUpdate = std::move(call), *this; }
Tween& Tween::onComplete(std::function<void()> call) { return task->onComplete = std::move(call), *this; }
Tween& Tween::ownedBy(const Owner* owner) { return task->owner = owner->lifeLine(), *this; }
Tween::operator Running() const { return Running(task); }

Running Scheduler::add(std::shared_ptr<Task> task, const Owner* owner) {
    if (owner) task->owner = owner->lifeLine();
    tasks.push_back(task);
    return Running(task);
}

Tween Scheduler::tween(Node* target, double seconds) {
    const auto task = std::make_shared<TweenTask>();
    task->target = target;
    if (target) task->targetLife = target->lifeLine();
    task->duration = seconds;
    task->others = &tasks;
    add(task, nullptr);
    return Tween(task);
}

Running Scheduler::after(const Owner* owner, double seconds, std::function<void()> call) {
    return every(owner, seconds, std::move(call), 1);
}

Running Scheduler::every(const Owner* owner, double seconds, std::function<void()> call, int count) {
    const auto task = std::make_shared<Call>();
    task->interval = seconds;
    task->due = time + seconds;
    task->left = count;
    task->run = std::move(call);
    return add(task, owner);
}

Running Scheduler::everyFrame(const Owner* owner, std::function<void()> call) {
    const auto task = std::make_shared<FrameCall>();
    task->run = std::move(call);
    return add(task, owner);
}

void Scheduler::removeTweens(const Node* target) {
    for (const auto& task : tasks)
        if (auto* tween = dynamic_cast<TweenTask*>(task.get()); tween && tween->target == target)
            tween->isCancelled = true;
}

void Scheduler::advance(double seconds) {
    time += seconds;
    // What is added meanwhile runs from the next frame on.
    const std::size_t count = tasks.size();
    for (std::size_t i = 0; i < count; ++i) {
        const auto task = tasks[i];
        if (task->isGone()) continue;
        runtime().guard([&] {
            if (!task->advance(time, seconds)) task->isCancelled = true;
        });
    }
    std::erase_if(tasks, [](const auto& task) {
        auto* tween = dynamic_cast<TweenTask*>(task.get());
        return task->isGone() || (tween && tween->targetLife && !tween->targetLife->isAlive);
    });
}

std::size_t Scheduler::running() const {
    return static_cast<std::size_t>(
        std::ranges::count_if(tasks, [](const auto& task) { return !task->isGone(); }));
}

Tween tween(Node* target, double seconds) { return runtime().scheduler().tween(target, seconds); }
void removeTweens(const Node* target) { runtime().scheduler().removeTweens(target); }
Running after(const Owner* owner, double seconds, std::function<void()> call) {
    return runtime().scheduler().after(owner, seconds, std::move(call));
}
Running every(const Owner* owner, double seconds, std::function<void()> call, int count) {
    return runtime().scheduler().every(owner, seconds, std::move(call), count);
}
Running everyFrame(const Owner* owner, std::function<void()> call) {
    return runtime().scheduler().everyFrame(owner, std::move(call));
}
Running afterGlobal(double seconds, std::function<void()> call) {
    return after(nullptr, seconds, std::move(call));
}
Running everyGlobal(double seconds, std::function<void()> call, int count) {
    return every(nullptr, seconds, std::move(call), count);
}

}  // namespace engine
