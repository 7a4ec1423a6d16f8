namespace Mirevo.Client.Lobby;

/// <summary>Fills the pieces and synergies of one player. Cells are made once and used again.</summary>
/// <param name="piece">Copied for each piece; stays hidden. The next one is the same for synergies.</param>
public class ResultLineup(UIResultPiece piece, UIResultSynergy synergy, int places)
{
    readonly List<UIResultPiece> _pieces = [];
    readonly List<UIResultSynergy> _synergies = [];

    public void Show(CampData row)
    {
        piece.Node.SetActive(false);
        synergy.Node.SetActive(false);
        while (_pieces.Count < places)
            _pieces.Add(Copy(piece));
        for (var i = 0; i < places; i++)
            _pieces[i].Show(i < row.listChess.Count ? row.listChess[i]
                : i - row.listChess.Count is var lent && lent < row.listShareChess.Count ? row.listShareChess[lent]
                : null);

        var active = IdentityHelper.CreatActiveIdentitysByOldFetters(row.PlayerStat.Fetters).FindAll(data => data.Valid);
        while (_synergies.Count < active.Count)
            _synergies.Add(Copy(synergy));
        for (var i = 0; i < _synergies.Count; i++)
        {
            _synergies[i].Node.SetActive(i < active.Count);
            if (i < active.Count)
                _synergies[i].Show(active[i]);
        }
    }

    static T Copy<T>(T template) where T : Component
    {
        var copy = template.Node.Copy(template.Node.Parent);
        copy.SetActive(true);
        return copy.Get<T>()!;
    }
}
