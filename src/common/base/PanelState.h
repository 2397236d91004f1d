#pragma once

// What the shared screens know of the panels that slide. The application moves them: PadTest.
struct PanelState {
    static inline bool masking = false; // a box or a drag keeps them from sliding
    static inline bool changeing = false; // a slide runs
};
