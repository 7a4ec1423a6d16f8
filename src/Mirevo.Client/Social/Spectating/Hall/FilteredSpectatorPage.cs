/*
 * Adds a filter to a page of matches. The choice lives in SpectatorMgr, not in the page: the
 * panel's radio groups write it there, and RefreshContent, handed to the panel as its callback,
 * reads it back for the two labels.
 */
namespace Mirevo.Client.Social;

/// <summary>A page that can be narrowed to a mode and a rank.</summary>
public abstract class FilteredSpectatorPage : SpectatorPage
{
    public Text ddMode, ddDan;

    protected abstract SpectatorType Kind { get; }

    protected static int _curMode => Spectators._curMode;

    protected static int _curDan => Spectators._curDan;

    bool IsFollow => Kind == SpectatorType.follow;

    public void Choose()
    {
        // The entry for all modes comes first, then the supported ones from the highest number
        // down; the ranks below are built likewise behind -1.
        List<int> modes = [IsFollow ? SpectatorMgr.AllFollowedModes : -1,
            .. CfgDataMgr.Instance.GetSupportSpectatorModesByInt(IsFollow).OrderDescending()];
        var ranks = IsFollow ? GlobalConfig.Instance.Spectator.Follow : GlobalConfig.Instance.Spectator.Wonderful;
        UICommonChoosePanel.CreateInstance(Node.Parent!);
        UICommonChoosePanel.Instance.OpenUI(new object[] { modes, (List<int>)[-1, .. ranks.Select(rank => (int)rank).OrderDescending()] },
            RefreshContent);
    }

    public override void RefreshContent()
    {
        ddMode.Content = Localization.GetFact("Team_35", Localization.GetText($"Mode_Type_{_curMode}"));
        ddDan.Content = Localization.GetFact("Ranking_2", Localization.GetText($"CupType_{_curDan}"));
    }

    /// <summary>
    /// The choice is shared between pages, so each one resets it when enabled and doesn't start
    /// with another's filter.
    /// </summary>
    protected override void HookEnable()
    {
        base.HookEnable();
        Spectators.curType = Kind;
        Spectators.ResetModeDan();
    }
}
