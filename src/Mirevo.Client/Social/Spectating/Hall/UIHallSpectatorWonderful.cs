/*
 * Lists recommended matches for the chosen mode and dan. Load requests them for that filter,
 * RefreshContent keeps the filter's list and draws what the manager already has, and later changes
 * arrive in OnWonderfulDataChange. The kept list also tells how long the player must wait to
 * refresh.
 */
namespace Mirevo.Client.Social;

/// <summary>Matches of good players.</summary>
[ResourceConfig(resKey)]
public class UIHallSpectatorWonderful : FilteredSpectatorPage
{
    public const string resKey = "UI/Templates/Hall/Spectator/UIHallSpectatorWonderful";

    /// <summary>That of the chosen filter.</summary>
    SpectatorList? _list;

    public override uint param => AttachTab.UIHallSpectatorWonderful;

    protected override int OneRowCnt => 4;

    protected override SpectatorType Kind => SpectatorType.wonderful;

    protected override float RemainTime => _list?.UpdateRemainTime ?? 0;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    public override void RefreshContent()
    {
        base.RefreshContent();
        // Kept even if nothing can be drawn yet, so that the answer is recognised when it comes.
        _list = Spectators.ListFor(SpectatorMgr.GenerateModeDanKey(_curMode, _curDan));
        if (Spectators.GetWonderfulDatas(_curMode, _curDan) is { } matches)
            DoRefreshContent(matches);
    }

    protected override void Load(bool isNew) => Spectators.DoUpdateWonderfulDatas(_curMode, _curDan, isNew);

    protected override void HookEnable()
    {
        base.HookEnable();
        When(Spectators.WonderfulDataChangeDlg, OnWonderfulDataChange);
    }

    /// <summary>
    /// The key names the filter that the data belongs to. An answer for a filter chosen earlier
    /// leads to another list and is ignored.
    /// </summary>
    void OnWonderfulDataChange(string key)
    {
        if (Spectators.ListFor(key) == _list)
            DoRefreshContent(_list.Datas);
    }
}
