#pragma once
#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <vector>

#include "engine/tree/Event.h"
#include "engine/tree/Owner.h"

namespace engine {

/**
 * An object that sends events to its listeners. Each listener has an owner, and is removed
 * when its owner ends.
 */
class Emitter : public Owner {
public:
    using Handler = std::function<void(Event&)>;

private:
    using MethodKey = std::array<char, 2 * sizeof(void*)>;
    struct Listener {
        std::string_view type;
        std::shared_ptr<Life> owner;
        const Owner* ownerAddress;
        MethodKey method;
        Handler handler;
        bool isEnded = false;
    };

public:
    /** The result of `on`, with which a single listener can be ended. */
    class Listening {
    public:
        Listening() = default;
        explicit Listening(std::weak_ptr<Listener> listener) : listener(std::move(listener)) {}
        void end() {
            if (const auto it = listener.lock()) it->isEnded = true;
        }

    private:
        std::weak_ptr<Listener> listener;
    };

    /** Calls the handler for each event of this type, as long as the owner lives. The handler may take the
     * event as its parameter, or nothing. */
    template <class F>
    requires(!std::is_member_function_pointer_v<F>) Listening
        on(std::string_view type, const Owner* owner, F handler) {
        return listen(type, owner, {}, wrap(std::move(handler)));
    }
    /** Calls a method of the owner for each event of this type. If the same method is
     * added again, nothing changes. */
    template <class T, class C, class... Arguments>
    Listening on(std::string_view type, T* owner, void (C::*method)(Arguments...)) {
        MethodKey key{};
        static_assert(sizeof(method) <= sizeof(key));
        std::memcpy(key.data(), &method, sizeof(method));
        return listen(type, owner, key, [owner, method](Event& event) {
            if constexpr (sizeof...(Arguments) == 0)
                (owner->*method)();
            else
                (owner->*method)(event);
        });
    }
    /** Removes the owner's listeners from this emitter: all of them, or only those for one type of event. */
    void off(const Owner* owner, std::string_view type = {});

    void send(Event& event);
    void send(std::string_view type, bool bubbles = false, std::any content = {}) {
        Event event(type, bubbles, std::move(content));
        send(event);
    }
    bool isHeard(std::string_view type) const;

protected:
    /** Calls only this emitter's own listeners, not those of its parents. */
    void tell(Event& event);
    virtual Emitter* above() const { return nullptr; }
    void endListeners() { listeners.clear(); }

private:
    template <class F>
    static Handler wrap(F handler) {
        if constexpr (std::is_invocable_v<F, Event&>)
            return handler;
        else
            return [handler = std::move(handler)](Event&) mutable { handler(); };
    }
    Listening listen(std::string_view type, const Owner* owner, MethodKey method, Handler handler);

    std::vector<std::shared_ptr<Listener>> listeners;
};

}  // namespace engine
