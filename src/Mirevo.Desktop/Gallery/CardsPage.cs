namespace Mirevo.Desktop;

sealed class CardsPage : GalleryPage
{
    int chosen = 1;

    UIBuyAnimation Cards => Link.Get<UIBuyAnimation>("Cards");

    protected override void Fill()
    {
        Cards.Open(Cards.Node.GetAbove<Canvas>()!.SortOrder, chosen);
        Mark(chosen);
        Step("Next", () => Jump(chosen + 1));
        Step("Back", () => Jump(chosen - 1));
    }

    void Jump(int index)
    {
        if (Cards.JumpTo(index))
            Mark(chosen = index);
    }

    void Mark(int index)
    {
        for (var i = 0; i < 3; i++)
            Link.GetComponent<PnlBuySegmentItem>($"Tab{i}")!.SetItem(Localization.GetText($"BattlePass_PlanName_GeneralName_{i + 1}"), i,
                Jump, i == index, (uint)i);
    }
}
