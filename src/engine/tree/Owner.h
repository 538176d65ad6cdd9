#pragma once
#include <memory>
#include <stdexcept>
#include <type_traits>

namespace engine {

/** Thrown when something is asked of a node that has been freed. */
struct DeadNode : std::logic_error {
    using std::logic_error::logic_error;
};

/**
 * Whatever can own listeners, delayed calls, tweens and timers: they end when it does.
 * Nodes are owners; sessions, connections and managers derive from it directly.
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
 * A weak handle to a node. It tests false as soon as the node is disposed; `->` works until the end of
 * the loop pass and throws DeadNode afterwards. Every node kept in a field, a list or a lambda is kept so.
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
    /** The node while it lives, else nothing. */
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
