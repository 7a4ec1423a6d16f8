namespace Mirevo.Desktop;

sealed class CardsPage : GalleryPage
{
    int _chosen = 1;

    UIBuyAnimation Cards => Link.Get<UIBuyAnimation>("Cards");

    protected override void Fill()
    {
        Cards.Open(Cards.Node.GetAbove<Canvas>()!.SortOrder, _chosen);
        Mark(_chosen);
        Step("Next", () => Jump(_chosen + 1));
        Step("Back", () => Jump(_chosen - 1));
    }

    void Jump(int index)
    {
        if (Cards.JumpTo(index))
            Mark(_chosen = index);
    }

    void Mark(int index)
    {
        for (var i = 0; i < 3; i++)
            Link.GetComponent<PnlBuySegmentItem>($"Tab{i}")!.SetItem(Localization.GetText($"BattlePass_PlanName_GeneralName_{i + 1}"), i,
                Jump, i == index, (uint)i);
    }
}
