#pragma once

#include "common/base/Module.h"
#include "common/base/PanelState.h"
#include "display/Tween.h"
#include "platform/App.h"

#include <string>
#include <vector>

class ChatTag;

// The application: the root of all that is shown, above the stage. Three panels lie side by side on it, the chat on the
// left, the main screen in the centre and the match on the right; a slide brings one of them into view.
class PadTest final : public Module, public PanelState {
public:
    PadTest(); // a second one cannot be made
    ~PadTest() override;
    static Ref<PadTest> getInstance();
    Ref<StartupCommand> getStartupCommand() override;

    // Finds the channel, then sets up the stage and empties the panels. Each time the application comes onto the stage: at
    // the start and after each reset of the shell.
    void init();
    // Takes everything off the stage, with its timers, calls and questions, and forgets what belongs to the login.
    void endLogin();

    static void addMain(const Ref<Module>& panel);
    static void addChat(const Ref<Module>& panel);
    static void addPK(const Ref<Module>& panel, Task callback = {}, bool replace = false);
    static void exitPK(Task callback);
    static void enterChat();
    static void exitChat(Task callback = {});
    static Ref<Module> currentPanel();
    static void whenStill(Task task); // at once, or when the running slide is over

    static void chatSpace();
    static void CloseChatShowPP();
    static void hideChatTag();
    static void ShowChatTag();

    static void setDeviceInfovar(const std::string& device, const std::string& mac);
    static void sendDeviceInfo(const std::string& device, const std::string& mac);

    static inline bool iphone5 = false;
    static inline std::string sysDeviceID = "n", sysMac = "n";
    static inline bool isExitPK = false; // at its end the match panel goes
    static inline unsigned curPanelIndex = 1;
    static Ref<ChatTag> chatTag;

protected:
    void enteredStage() override;

private:
    enum Slot : unsigned { chatSlot, mainSlot, matchSlot };
    void put(Slot slot, const Ref<Module>& panel, double x);
    void toModule(Slot slot, Task callback);
    void slide(Slot slot, const Ref<Module>& panel, Task callback);
    void slideOver(const Ref<Module>& old);
    void dropMatch();

    std::vector<Ref<Module>> panels_;
    Ref<Module> lastPanel_; // shown before the current one
    Ref<Tween> slide_;
    std::vector<Task> whenStill_;
    Listening back_, turn_, deactivate_;
};
