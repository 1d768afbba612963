#include "ui/all_screens.h"

// Each folder of screens has these two: the second is made by the build, from the module's name.
#define MODULE(name)                                                                                                   \
    void add##name##Screens(Screens &);                                                                                \
    void qml_register_types_Quorvant_##name();
#include "screen_modules.inc"
#undef MODULE
void qml_register_types_Quorvant_Framework();

void addAllScreens(Screens &screens)
{
    qml_register_types_Quorvant_Framework();
#define MODULE(name)                                                                                                   \
    qml_register_types_Quorvant_##name();                                                                              \
    add##name##Screens(screens);
#include "screen_modules.inc"
#undef MODULE
}
