/*
 * Offers named actions that open shared windows with sample content, such as very long texts.
 * Reading the dictionary only builds it; a window opens when its action is invoked. PlayFilm
 * serves both video entries.
 */
namespace Mirevo.Client.UI;

sealed class SharedWindowSamples : WindowSamples
{
    /// <summary>
    /// Builds a new dictionary on each read. Keys are class names, with a suffix for further
    /// variants of the same window; a repeated key would silently replace the earlier entry.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupTips)] = () => UIPopupTips.ShowLocalized("Common_TimeOut"),
        [nameof(UIPopupTips) + "-long"] = () => UIPopupTips.Show(LongText, bgtype: UIPopupTips.bgType.twolines),
        [nameof(UIPopupDialog)] = () => UIPopupDialog.Open2(null, Text("Exit_0"), null, null, null),
        [nameof(UIPopupDialog) + "-loss"] =
            static () => UIPopupDialog.ConfirmLoss(Text("UIBattle_Info_28"), "Setting_Surrender", static () => { }),
        [nameof(UIPopupDialog) + "-long"] =
            () => UIPopupDialog.Open1(Text("NetExp_0"), string.Join("\n", Enumerable.Repeat(LongText, 6)), null, null),
        [nameof(UIPopupButtonMenu)] = () =>
        {
            // The menu has to be shown first, because the buttons are added to the instance that
            // Show returns.
            var menu = UIPopupButtonMenu.Show(new Vector3(-100, 150, 0));
            foreach (var key in (string[])["Common_Yes", "Common_No", "Prompt"])
                menu.AddButton(Text(key), "ui_lt_juxing_1", null);
            // A fourth button with a different image name, so both looks appear in one menu.
            menu.AddButton(Text("Common_Prompt"), "ui_lt_juxing_2", null);
        },
        [nameof(UIPopupTimeCountBar)] = () => UIPopupTimeCountBar.Open(Text("NetExp_0"), 65, () => { }, () => { }),
        [nameof(UIPopupPlayVideo)] = () => PlayFilm(onlySkip: false),
        [nameof(UIPopupPlayVideo) + "-skip"] = () => PlayFilm(onlySkip: true),
        [nameof(UIPopupTimeDialog)] =
            () => UIPopupTimeDialog.Open(null, LongText + " {0}", Util.GetSvrUtcTime() + 3725, Text("Common_Ok"), null),
        [nameof(UIScreenLock)] = () => UIScreenLock.Add("sample", 0, bShow: true),
        [nameof(UIScreenLog)] = () =>
        {
            // Adds an entry before the handler for showing and hiding is called.
            UIScreenLog.Log(LongText);
            UIScreenLog.Instance.OnClickShowHide();
        },
        [nameof(UIPopupDialog) + "-second"] = () => UIPopupDialog.OpenYesNo(null, Text("NetExp_0"), null, LongText),
    };

    static void PlayFilm(bool onlySkip)
    {
        // Runs before every playback, so either video entry can be opened on its own.
        Films.Install();
        UIPopupPlayVideo.PlayVideo("harbour", onlySkip);
    }
}
