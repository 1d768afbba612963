#pragma once

#include <bitset>

/// The keys that screens ask for. Everything else goes to the control that has the focus. Touch is a finger or the
/// mouse, anywhere.
enum class Key { Back, ZoomIn, ZoomOut, A, F1, H, S, Touch, count };

/// The keyboard as a frame sees it: what was pressed since the last frame, and what is held.
class Keys {
public:
    void press(Key key)
    {
        coming.set(index(key));
        down.set(index(key));
    }
    void releaseAll() { down.reset(); }

    bool isPressed(Key key) const { return now.test(index(key)); }
    bool isHeld(Key key) const { return down.test(index(key)); }

    /// From here on the keys pressed so far are the ones of this frame.
    void beginFrame()
    {
        now = coming;
        coming.reset();
    }

private:
    using Set = std::bitset<static_cast<std::size_t>(Key::count)>;
    static std::size_t index(Key key) { return static_cast<std::size_t>(key); }
    Set coming, now, down;
};
