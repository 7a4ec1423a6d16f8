namespace Mirevo.Client.Social;

/// <summary>Matches of good players.</summary>
[ResourceConfig(resKey)]
public class UIHallSpectatorWonderful : FilteredSpectatorPage
{
    public const string resKey = "UI/Templates/Hall/Spectator/UIHallSpectatorWonderful";

    public override uint param => AttachTab.UIHallSpectatorWonderful;

    protected override int OneRowCnt => 4;

    protected override SpectatorType Kind => SpectatorType.wonderful;

    protected override float RemainTime => Spectators.GetWonderfulRefreshRemainTime(_curMode, _curDan);

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    public override void RefreshContent()
    {
        base.RefreshContent();
        DoRefreshContent(Spectators.GetWonderfulDatas(_curMode, _curDan) ?? []);
    }

    protected override void Load(bool isNew) => Spectators.DoUpdateWonderfulDatas(_curMode, _curDan, isNew);

    protected override void HookEnable()
    {
        base.HookEnable();
        When(Spectators.WonderfulDataChangeDlg, OnWonderfulDataChange);
    }

    void OnWonderfulDataChange(string key)
    {
        if (key == SpectatorMgr.GenerateModeDanKey(_curMode, _curDan))
            DoRefreshContent(Spectators.ListFor(key).Datas);
    }
}
