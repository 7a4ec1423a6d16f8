namespace Mirevo.Client.Economy;

/// <summary>Tells once what is gone because its time was over, and where to get it again.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupExperienceCardTips")]
[Until(Stay.Page)]
public class UIPopupExperienceCardTips : UIClosableMenu<UIPopupExperienceCardTips>
{
    const int MostInSight = 3;
    const float RowHeight = 116, AroundRows = 112;

    public RectNode frame;
    public UIExperienceCardItem UIExperienceCardItem;
    public Node Content;

    readonly List<UIExperienceCardItem> _items = [];

    public static void OpenUI(List<GoodsData> gone)
    {
        if (gone.Count == 0 || !OnlineState.InLobby)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(gone);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UIExperienceCardItem.Node.SetActive(false);
    }

    protected override void OnUninitialize()
    {
        base.OnUninitialize();
        UIPopupGoodAccess.DestroyInstance();
    }

    internal void InitUI(List<GoodsData> gone)
    {
        frame.SetSize(Axis.Vertical, AroundRows + RowHeight * Math.Min(gone.Count, MostInSight));
        _items.ShowFor(gone, UIExperienceCardItem, Content, (item, goods) => item.InitUI(goods, LeadTo));
    }

    void LeadTo(GoodsData goods)
    {
        Close();
        UIPopupGoodAccess.OpenUI(goods, mallGo: false, showTips: true, nameof(UIHallBag), 0, null);
    }
}
