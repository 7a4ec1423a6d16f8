using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>The ranked seasons of a player, newest first. A click unfolds one, and folds the one that was open.</summary>
[ResourceConfig(resKey)]
public class UIHallSeasonArchives : UIAttach
{
    public const string resKey = "UI/Templates/Hall/MainPlayer/UIHallSeasonArchives";

    public ScrollView Seasons;

    /// <summary>Template of the panels.</summary>
    public UISeasonPanel uISeasonPanel;

    /// <summary>Stands in the open panel.</summary>
    public UIArchivesControl uiArchivesCtrol;

    readonly List<UISeasonPanel> _panels = [];
    bool _isFolding;
    UISeasonPanel? _open;

    public override uint param => AttachTab.UIHallSeasonArchives;

    public static UIHallSeasonArchives? OpenUI(Node parent) => Create(resKey, true, parent) as UIHallSeasonArchives;

    public override void InitUI(object? arg = null)
    {
        if (arg is not PlayerInfo player)
            return;
        (_open, _isFolding) = (null, false);
        uiArchivesCtrol.Node.SetActive(false);
        List<SeasonArchivesData> seasons = [];
        for (var id = (uint)CfgDataMgr.Instance.GetSeasonCount; id > 0; id--)
            if (id == player.season.CurRankSeason
                || player.GetRankSeasonDataByTypeByID(id, PVPMODE.MirevoRank, creatSeasonData: false) != null)
                seasons.Add(new SeasonArchivesData(player, id));
        _panels.ShowFor(seasons, uISeasonPanel, Seasons.Content!, (panel, season) => panel.Init(season, () => Turn(panel)));
        Seasons.HorizontalPosition = 0;
    }

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        uISeasonPanel.Node.SetActive(false);
    }

    void Turn(UISeasonPanel panel)
    {
        if (!_isFolding)
            StartRoutine(Fold(panel));
    }

    IEnumerator Fold(UISeasonPanel clicked)
    {
        _isFolding = true;
        if (_open is { } last)
            yield return last.FoldOrUnFoldPanel(uiArchivesCtrol);
        _open = clicked == _open ? null : clicked;
        if (_open != null)
        {
            yield return clicked.FoldOrUnFoldPanel(uiArchivesCtrol);
            ScrollTo(clicked);
        }
        _isFolding = false;
    }

    void ScrollTo(UISeasonPanel panel)
    {
        const float Duration = .2f;
        var list = Seasons.Content!;
        var most = Math.Min(0, Seasons.Viewport.Rect.Width - list.Rect.Width);
        Tween.MoveAnchoredX(list, Math.Clamp(-panel.MinWidth * _panels.IndexOf(panel), most, 0), Duration);
    }
}
