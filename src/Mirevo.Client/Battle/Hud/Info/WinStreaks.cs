namespace Mirevo.Client.Battle;

/// <summary>Which winning streaks are announced to all, in steps that look different.</summary>
static class WinStreaks
{
    static (string Text, string[][] Steps) _known = ("", []);

    /// <summary>The step of a streak; -1 for none. The steps are written as "3,4;5,6,7;8".</summary>
    public static int StepOf(int wins)
    {
        var text = CfgDataMgr.Instance.CommonCfgInfo?.BattleWinningStreakBroadcast ?? "";
        if (text != _known.Text)
            _known = (text, Read(text));
        return Array.FindIndex(_known.Steps, step => step.Contains(Utility.ToCachedString(wins)));
    }

    internal static string[][] Read(string text) =>
        [.. text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(step => step.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))];
}
