#pragma once

#include "common/Global.h"
#include "common/Settings.h"
#include "display/Art.h"
#include "framework/BaseMediator.h"
#include "platform/Files.h"
#include "stage.h"

// The stage with what every screen relies on: the shared art, the current panel and the shell, which counts the sounds that
// it is asked for.
class OnScreen : public OnStage {
protected:
    OnScreen()
    {
        files::setFolders(APPLICATION_FILES, testing::TempDir());
        art::load("common");
        Global::publicWord = {{"Ok", "确定"}, {"Canel", "取消"}};
        Global::stage = stage;
        Global::main = stage->add(make<Container>());
        Global::facade = make<Facade>("Engine");
        Global::facade->registerMediator(make<Speaker>(sounds));
    }
    ~OnScreen() override
    {
        Global::facade->dispose();
        Global::facade = nullptr;
        stage->clear();
        Global::main = nullptr;
        Global::stage = nullptr;
    }

    std::vector<int> sounds;

private:
    struct Speaker final : BaseMediator {
        explicit Speaker(std::vector<int>& sounds)
            : BaseMediator("speaker", nullptr)
            , sounds(sounds)
        {
            on("playPartSound", &Speaker::respondToPlayPartSound);
        }
        void respondToPlayPartSound(int sound) { sounds.push_back(sound); }
        std::vector<int>& sounds;
    };
};
