namespace Mirevo.Client.Economy;

/// <summary>Tells once what is gone because its time was over, and where to get it again.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupExperienceCardTips")]
[Until(Stay.Page)]
public class UIPopupExperienceCardTips : UIClosableMenu<UIPopupExperienceCardTips>
{
    public UIExperienceCardItem UIExperienceCardItem;
    public Node Content;

    readonly List<UIExperienceCardItem> _items = [];

    public static void OpenUI(IList<GoodsData> gone)
    {
        if (gone.Count == 0 || !HallState.IsInstanceActive)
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

    internal void InitUI(IList<GoodsData> gone)
    {
        while (_items.Count < gone.Count)
            _items.Add(UIExperienceCardItem.Node.Copy(Content).Get<UIExperienceCardItem>()!);
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Node.SetActive(i < gone.Count);
            if (i < gone.Count)
                _items[i].InitUI(gone[i], LeadTo);
        }
    }

    void LeadTo(GoodsData goods)
    {
        Close();
        UIPopupGoodAccess.OpenUI(goods, mallGo: false, showTips: true, nameof(UIHallBag), 0, null);
    }
}
