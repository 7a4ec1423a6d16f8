namespace Mirevo.Client.Battle;

/// <summary>The items that suit a hero, the best first. Either each has a row that explains it, or a press does.</summary>
public class HeroItems : Component
{
    /// <summary>Patterns of an item: one of them.</summary>
    [Optional] public UIBookEquip? UIBookEquip;
    [Optional] public UIPicBookHeroInfoEquip? UIEquip;
    public RectNode Cells;

    /// <summary>Hidden while none are known.</summary>
    public Node goItems;

    readonly List<UIBookEquip> _items = [];
    readonly List<UIPicBookHeroInfoEquip> _rows = [];
    int _hero;

    public void Show(ChessCardRes hero, int most)
    {
        var id = (int)hero.OneStarId;
        if (_hero == id && goItems.ActiveSelf)
            return;
        _hero = id;
        Fill([]);
        FormationRecommendManager.Instance.ReqRecommendEquip(id, (_, items) =>
        {
            // meanwhile, the player may have leafed on
            if (!IsDestroyed && _hero == id)
                Fill(items.Take(most));
        });
    }

    protected override void HookWake()
    {
        UIBookEquip?.Node.SetActive(false);
        UIEquip?.Node.SetActive(false);
    }

    void Fill(IEnumerable<int> ids)
    {
        var items = ids.Select(static id => new EquipmentRes((uint)id)).Where(static item => item.SheetData.id != 0).ToList();
        goItems.SetActive(items.Count > 0);
        if (UIEquip is not null)
            _rows.ShowFor(items, UIEquip, Cells, static (row, item) => row.InitUI(item));
        if (UIBookEquip is not null)
            _items.ShowFor(items, UIBookEquip, Cells, static (cell, item) => cell.InitUI(item, isChoose: false,
                _ => UIPopupEquipTips.OpenUI(cell.Node, item, UIPopupEquipTips.EPopupType.AutoPos, null, false, false)));
    }
}
