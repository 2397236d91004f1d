#pragma once

#include "common/kit/buttons/CheckBox_Btn.h"

class CheckBoxBig_Btn final : public CheckBox_Btn {
public:
    CheckBoxBig_Btn()
        : CheckBox_Btn("Source_CheckBoxBig_Btn")
    {
    }
};
