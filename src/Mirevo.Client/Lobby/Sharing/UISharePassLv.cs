/*
 * Shows level, season and a badge as BattlePassportMgr holds them at the moment; the argument
 * isn't read.
 */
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
        // The share type counts from 1, so 2 picks the silver badge. A level without data counts
        // as 1, and a type beyond 1 to 3 gives null, which hides the badge.
        var badge = _badges.ElementAtOrDefault((int)(pass.GetBPLvData(pass.CurLv)?.BaseData.ShareType ?? 1) - 1);
        Badge.Node.SetActive(badge != null);
        Badge.SetSpriteDynamic(badge);
    }
}
