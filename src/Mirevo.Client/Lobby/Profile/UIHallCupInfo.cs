namespace Mirevo.Client.Lobby;

/// <summary>Lists all rank tiers with the points they need.</summary>
[ResourceConfig("UI/Templates/Hall/MainPlayer/UIHallCupInfo")]
public class UIHallCupInfo : UIClosableMenu<UIHallCupInfo>
{
    public static void OpneUI()
    {
        if (!HasInstance)
            ShowPopup();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var links = Get<UILink>()!;
        var pattern = links.Get("CupItem")!;
        foreach (var cup in CupDataMgr.Instance.AllCups)
        {
            var row = pattern.Copy(pattern.Parent);
            row.SetActive(true);
            var parts = row.Get<UILink>()!;
            parts.Get<Image>("Icon").SetSpriteDynamic(cup.Icon);
            parts.Get<Text>("Name").Content = Localization.GetCfgText(cup.Name);
            parts.Get<Text>("Score").Content = Localization.GetText("MainPlayer_TierFrom", cup.Score);
        }
    }
}
