#pragma once
#include <memory>
#include <stdexcept>
#include <type_traits>

namespace engine {

/** Thrown when code uses a node that has been freed, or a Ref without a node. */
struct DeadNode : std::logic_error {
    using std::logic_error::logic_error;
};

/**
 * An object that can own listeners, delayed calls and tweens. They end when their owner does. Nodes are
 * owners, but other objects such as the session can be owners, too.
 */
class Owner {
public:
    struct Life {
        bool isAlive = true;
        bool isFreed = false;
    };

    Owner() : life(std::make_shared<Life>()) {}
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;
    virtual ~Owner() { life->isAlive = false, life->isFreed = true; }

    bool isAlive() const { return life->isAlive; }
    const std::shared_ptr<Life>& lifeLine() const { return life; }

protected:
    void endLife() { life->isAlive = false; }

private:
    std::shared_ptr<Life> life;
};

/**
 * A weak reference to a node. As a condition, it is false as soon as the node is disposed. `->` still works
 * until the end of the current pass of the loop, and throws DeadNode afterwards. Use a Ref wherever a node is
 * kept in a field, a list or a lambda.
 */
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : object(object), life(object ? object->lifeLine() : nullptr) {}
    template <class U>
    requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other)
        : object(other.object), life(other.life) {}

    explicit operator bool() const { return life && life->isAlive; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!life || life->isFreed) throw DeadNode(life ? "the node is gone" : "there is no node here");
        return *object;
    }
    /** The node, or null if it has been disposed. */
    T* get() const { return *this ? object : nullptr; }

    template <class U>
    Ref<U> as() const {
        return Ref<U>(dynamic_cast<U*>(get()));
    }

    bool operator==(const Ref& other) const { return get() == other.get(); }
    bool operator==(const T* other) const { return get() == other; }

private:
    template <class U>
    friend class Ref;

    T* object = nullptr;
    std::shared_ptr<Owner::Life> life;
};

}  // namespace engine
