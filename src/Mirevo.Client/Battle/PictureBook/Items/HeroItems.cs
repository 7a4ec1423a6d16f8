namespace Mirevo.Client.Battle;

/// <summary>The items that suit a hero, the best first. A press explains one.</summary>
public class HeroItems : Component
{
    /// <summary>Pattern of an item.</summary>
    public UIBookEquip UIBookEquip;
    public RectNode Cells;

    /// <summary>Hidden while none are known.</summary>
    public Node goItems;

    readonly List<UIBookEquip> _items = [];
    int _hero;

    public void Show(ChessCardRes hero, int most)
    {
        var id = (int)hero.OneStarId;
        if (_hero == id)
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

    protected override void HookWake() => UIBookEquip.Node.SetActive(false);

    void Fill(IEnumerable<int> ids)
    {
        var items = ids.Select(static id => new EquipmentRes((uint)id)).Where(static item => item.SheetData.id != 0).ToList();
        goItems.SetActive(items.Count > 0);
        _items.ShowFor(items, UIBookEquip, Cells, static (cell, item) => cell.InitUI(item, isChoose: false,
            _ => UIPopupEquipTips.OpenUI(cell.Node, item, UIPopupEquipTips.EPopupType.AutoPos, null, false, false)));
    }
}
