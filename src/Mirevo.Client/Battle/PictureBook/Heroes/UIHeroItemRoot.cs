namespace Mirevo.Client.Battle;

/// <summary>A row of heroes.</summary>
public class UIHeroItemRoot : Component, IScrollViewFillItem
{
    public UIHeroItem[] Heroes = [];

    public void SetFillParam(object? p, int idx)
    {
        if (p is ChessCardRes[] heroes)
            for (var i = 0; i < Heroes.Length; i++)
                Heroes[i].InitUI(i < heroes.Length ? heroes[i] : null);
    }
}
