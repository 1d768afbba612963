#include "ui/all_screens.h"

// Each folder of screens has these two: the second is made by the build, from the module's name.
#define MODULE(name)                                                                                                   \
    void add##name##Screens(Screens &);                                                                                \
    void qml_register_types_Quorvant_##name()
void qml_register_types_Quorvant_Framework();
MODULE(Hub);
MODULE(Setup);
MODULE(News);

void addAllScreens(Screens &screens)
{
#define ADD(name)                                                                                                      \
    qml_register_types_Quorvant_##name();                                                                              \
    add##name##Screens(screens)
    qml_register_types_Quorvant_Framework();
    ADD(Hub);
    ADD(Setup);
    ADD(News);
}
