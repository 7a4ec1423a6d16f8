namespace Mirevo.Client.Lobby;

/// <summary>Lists all rank tiers with the points they need.</summary>
[ResourceConfig("UI/Templates/Hall/MainPlayer/UIHallCupInfo")]
public class UIHallCupInfo : UIClosableMenu<UIHallCupInfo>
{
    [Authored] UIHallCupItem _cupItem;

    public static void OpneUI()
    {
        if (!HasInstance)
            ShowPopup();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        foreach (var cup in CupDataMgr.Instance.AllCups)
            ((UIHallCupItem)_cupItem.Clone()!).InitUI(cup);
    }
}
