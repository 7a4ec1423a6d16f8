using Mirevo.Client.Config;
using Mirevo.Client.Popups;

namespace Mirevo.Desktop;

/// <summary>
/// What windows show when they are opened alone. One without a sample shows what its template has; one with several is asked for
/// by its name, a stroke and what is special.
/// </summary>
static class WindowSamples
{
    static readonly Dictionary<string, Action> samples = new()
    {
        [nameof(UIPopupTips)] = () => UIPopupTips.ShowLocalized("Common_TimeOut"),
        [nameof(UIPopupTips) + "-long"] = () => UIPopupTips.Show(LongText, bgtype: UIPopupTips.bgType.twolines),
        [nameof(UIPopupDialog)] = () => UIPopupDialog.Open2(null, Text("Exit_0"), null, null, null),
        [nameof(UIPopupDialog) + "-long"] = () => UIPopupDialog.Open1(Text("NetExp_0"), LongText + "\n\n" + LongText, null, null),
        [nameof(UIPopupDialog) + "-second"] = () => UIPopupDialog.OpenYesNo(null, Text("NetExp_0"), null, LongText),
    };

    static string LongText => string.Join(' ', Text("Common_TimeOut"), Text("NetExp_0"), Text("Common_NotYet"), Text("Common_TimeOut"), Text("NetExp_0"));

    /// <returns>False when there is no sample.</returns>
    public static bool Open(string name)
    {
        if (!samples.TryGetValue(name, out var open)) return false;
        open();
        return true;
    }

    static string Text(string key) => Localization.GetText(key);
}
