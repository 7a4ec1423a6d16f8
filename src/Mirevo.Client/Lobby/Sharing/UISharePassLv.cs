namespace Mirevo.Client.Lobby;

/// <summary>The player's level in the pass of this season.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UISharePassLv")]
public class UISharePassLv : UIAttach
{
    /// <summary>Levels from copper to gold.</summary>
    static readonly string[] _badges = ["rank_copper_1", "rank_silver_1", "rank_gold_1"];

    public Image Picture, Badge;
    public Text Level, Season;

    public override void InitUI(object? arg = null)
    {
        var pass = BattlePassportMgr.Instance;
        (Level.Content, Season.Content) = (Localization.GetText("LvUp_5", pass.CurLv), pass.PeriodName);
        Picture.SetSpriteDynamic(SeasonTheme.Picture(pass.Period));
        if (pass.GetBPLvData(pass.CurLv)?.BaseData.ShareType is { } kind)
            Badge.SetSpriteDynamic(_badges[Math.Clamp((int)kind, 1, _badges.Length) - 1]);
    }
}
