/*
 * Lays out the synergy signs of one piece in up to three rows. FreshView hides everything, then
 * runs Show for the races and again for the professions. Both take signs from the same list, which
 * is reused for each piece.
 */
namespace Mirevo.Client.Battle;

/// <summary>The synergies of a piece, above it. Several races or several classes are drawn together.</summary>
public class UITotemMountElement : Component
{
    public RectNode Horizontal_Totem, Horizontal_TotemMerge_Race, Horizontal_TotemMerge_Professions;

    /// <summary>One for each synergy that a piece can have.</summary>
    public List<Image> Signs = [];

    /// <summary>The signs that are shown, by the ids of their synergies.</summary>
    public readonly Dictionary<uint, Node> IdentityToObjDict = [];

    /// <summary>
    /// Number of signs in use and index of the next free one; it runs on from races to professions.
    /// </summary>
    int _shown;

    public UIChessData Data { get; private set; }

    public void FreshView(UIChessData cardData)
    {
        ClearView();
        Data = cardData;
        if (cardData is not { IsNotNull: true, Res: { } piece } || FobblesHelper.CheckChessUIDataMaskEnable(cardData))
            return;
        Show(piece.Races, Horizontal_TotemMerge_Race);
        Show(piece.Professions, Horizontal_TotemMerge_Professions);
    }

    public void ClearView()
    {
        Data = default;
        IdentityToObjDict.Clear();
        _shown = 0;
        foreach (var sign in Signs)
            sign.Node.Parent!.SetActive(false);
        Horizontal_Totem.SetActive(false);
        Horizontal_TotemMerge_Race.SetActive(false);
        Horizontal_TotemMerge_Professions.SetActive(false);
    }

    void Show(List<uint> synergies, RectNode together)
    {
        // With two races and one class, signs 0 and 1 go to the race row and sign 2 to
        // Horizontal_Totem.
        var row = synergies.Count > 1 ? together : Horizontal_Totem;
        foreach (var synergy in synergies)
        {
            if (_shown >= Signs.Count)
                return;
            // Both halves read the same index, since the increment takes effect only after the
            // second lookup.
            var (sign, place) = (Signs[_shown], Signs[_shown++].Node.Parent!);
            sign.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergy));
            place.SetParent(row);
            place.SetLast();
            place.SetActive(true);
            row.SetActive(true);
            IdentityToObjDict[synergy] = place;
        }
    }
}
