namespace Mirevo.Client.Social;

/// <summary>The emblem of a guild.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildSelectLogo")]
[With<UIHallGuildMain>]
[With<UIHallGuildCreateDetails>]
public class UIGuildSelectLogo : UIClosableMenu<UIGuildSelectLogo>
{
    public ScrollView LogoList;
    public UIGuildLogoItem LogoItem;
    public Image SelectLogo, ItemIcon;
    public Text TextCost;
    public Node CostRoot;

    static readonly Color _missing = new ByteColor(0xD5, 0x32, 0x36);

    readonly List<UIGuildLogoItem> _items = [];
    int _before, _logo;
    Consume? _cost;
    Action<int> _chosen;

    static List<GuildTagData> Logos => CfgDataMgr.Instance.GetGuildTagsByType((int)GuildTagType.Logo) ?? [];

    /// <param name="cost">Null for a new guild, which can keep what is proposed.</param>
    public static void OpenUI(int logo, Consume? cost, Action<int> chosen)
    {
        ShowPopup();
        (Instance._before, Instance._cost, Instance._chosen) = (logo, cost, chosen);
        Instance.CostRoot.SetActive(cost is { Count: > 0 });
        Instance.TextCost.Content = $"{cost?.Count}";
        Instance.TextCost.Color = cost == null || AwardConsumeHandler.CheckCanConsume(cost) ? Color.White : _missing;
        Instance.ItemIcon.SetSpriteDynamic(GoodsData.Create(cost?.Id ?? 0, 0)?.GetSpriteName(eSpriteSizeType.Null));
        Instance.GoTo(logo);
    }

    public void Reset() => GoTo(_before);

    public void ChooseAny()
    {
        if (Logos is { Count: > 0 } logos)
            GoTo(logos[Rand.Shared.Range(0, logos.Count)].Id);
    }

    public void OnBtnModify()
    {
        if (_cost != null && _logo == _before)
            UIPopupTips.ShowLocalized("Guild_Change_WindowContent_02");
        else if (_cost is not { Count: > 0 } cost)
            Choose();
        else if (!AwardConsumeHandler.CheckCanConsume(cost))
            UIPopupTips.ShowLocalized("Guild_Create_TipsContent_01");
        else
            UIPopupDialog.Confirm(Localization.GetText("Guild_Change_WindowContent_01", cost.Count,
                GoodsData.Create(cost.Id, 0)?.NameWithin ?? ""), Choose, "Guild_Emblem", "Common_Sure", "Common_Cancel");
    }

    void GoTo(int logo)
    {
        Select(logo);
        Layout.Now(LogoList.Content!);
        var logos = Logos;
        LogoList.VerticalPosition = 1 - (float)logos.FindIndex(row => row.Id == logo) / Math.Max(1, logos.Count - 1);
    }

    void Select(int logo)
    {
        _logo = logo;
        GuildUtility.SetGuildLogo(SelectLogo, logo);
        _items.ShowFor(Logos, LogoItem, LogoList.Content!, (item, row) => item.Set(row, row.Id == logo, Select));
    }

    void Choose()
    {
        _chosen(_logo);
        Close();
    }
}
