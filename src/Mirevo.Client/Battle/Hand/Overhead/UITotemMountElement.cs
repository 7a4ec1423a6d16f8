namespace Mirevo.Client.Battle;

/// <summary>The synergies of a piece, above it.</summary>
public class UITotemMountElement : Component
{
    /// <summary>One for each synergy that a piece can have.</summary>
    public List<Image> Signs = [];

    int _shown;

    public void FreshView(UIChessData cardData)
    {
        _shown = 0;
        if (cardData is { IsNotNull: true, Res: { } piece } && !FobblesHelper.CheckChessUIDataMaskEnable(cardData))
        {
            foreach (var race in piece.Races)
                Show(race);
            foreach (var profession in piece.Professions)
                Show(profession);
        }
        for (var i = _shown; i < Signs.Count; i++)
            Signs[i].Node.Parent!.SetActive(false);
    }

    public void ClearView() => FreshView(default);

    void Show(uint synergy)
    {
        if (_shown >= Signs.Count)
            return;
        Signs[_shown].Node.Parent!.SetActive(true);
        Signs[_shown++].SetSpriteDynamic(UIBattleHelper.GetTotemIcon(UIBattleHelper.TotemIdToIconId(synergy)));
    }
}
