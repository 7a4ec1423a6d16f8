namespace Mirevo.Client.Battle;

/// <summary>Marks places of the shop, and may enlarge the signs of synergies there.</summary>
public class GuideFollowFixPosShopCardHelper : GuideMarks
{
    public List<int> CardPosIds = [];
    public bool IsScaleTotem;
    public List<uint> TotemIds = [];
    public float TotemScale = 1;

    protected override void HookEnable()
    {
        base.HookEnable();
        ScaleSigns(TotemScale);
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        ScaleSigns(1);
    }

    protected override void MarkAll()
    {
        if (UIHeroSelectPanel.Instance is not { } shop)
            return;
        foreach (var card in shop.HeroSelectList)
            if (card.Data.IsNotNull && CardPosIds.Contains(card.Pos))
                Mark(card.Node);
    }

    void ScaleSigns(float scale)
    {
        if (!IsScaleTotem || UIHeroSelectPanel.Instance is not { } shop)
            return;
        foreach (var card in shop.HeroSelectList)
            if (CardPosIds.Contains(card.Pos) && card.ChessmanTotemElement is { } signs)
                foreach (var (sign, synergy) in signs.ChildCacheDict)
                    if (TotemIds.Contains(synergy))
                        sign.LocalScale = new Vector3(scale);
    }
}
