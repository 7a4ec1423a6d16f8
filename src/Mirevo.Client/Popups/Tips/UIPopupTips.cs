/*
 * Passes the text of a tip to the information log, which is the whole effect of Show; the enums
 * give callers named choices.
 */
namespace Mirevo.Client.Popups;

/// <summary>A short text that vanishes by itself.</summary>
public static class UIPopupTips
{
    public enum TipsType { Nothing = 0, DownSide = 1, RightSide = 2 }

    public enum BgType { ellipse = 0, twolines = 1 }

    [Pending]
    public static void Show(string tips, float hideTime = 0, TipsType tt = TipsType.Nothing, string? positiveFeedbackAudio = null,
        string? negativeFeedbackAudio = null, BgType bgtype = BgType.ellipse) => Log.Info(tips);
}
