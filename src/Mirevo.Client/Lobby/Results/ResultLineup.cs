namespace Mirevo.Client.Lobby;

/// <summary>Fills the pieces and synergies of one player. Cells are made once and used again.</summary>
/// <param name="piece">Copied for each piece; stays hidden. The next one is the same for synergies.</param>
/// <param name="places">That fit in full size. If there are more pieces, all get smaller.</param>
public class ResultLineup(UIResultPiece piece, UIResultSynergy synergy, int places)
{
    readonly List<UIResultPiece> _pieces = [];
    readonly List<UIResultSynergy> _synergies = [];

    public void Show(CampData row)
    {
        piece.Node.SetActive(false);
        synergy.Node.SetActive(false);
        List<ChessCardData?> pieces = [.. row.listChess, .. row.listShareChess];
        while (pieces.Count < places)
            pieces.Add(null);
        piece.Node.Parent!.LocalScale = new Vector3((float)places / pieces.Count);
        _pieces.ShowFor(pieces, piece, piece.Node.Parent, static (cell, card) => cell.Show(card));

        var active = IdentityHelper.CreatActiveIdentitysByOldFetters(row.PlayerStat.Fetters).FindAll(data => data.Valid);
        _synergies.ShowFor(active, synergy, synergy.Node.Parent!, static (cell, data) => cell.Show(data));
    }
}
