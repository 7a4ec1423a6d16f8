namespace Mirevo.Client.Lobby;

/// <summary>A small cell with the face of a piece and its stars. Pressing it explains the piece.</summary>
public class UIResultPiece : UILink
{
    public Image Cell, Face;
    public Node[] Stars = [];

    ChessCardData? _card;

    public override void Initialize() => SetClickEvent(() =>
    {
        if (_card != null)
            UIPopupChessTips.OpenUI(Node, _card, UIPopupChessTips.EPopupType.AutoPos, null, isClickClose: true,
                isOpenEquip: true, skillShortDesc: false);
    });

    /// <param name="card">Null for an empty place.</param>
    public void Show(ChessCardData? card)
    {
        _card = card;
        var res = card?.Res;
        Node.Get<Image>()!.HitTarget = res != null; // a click on an empty place means the row
        Face.Node.SetActive(res != null);
        Cell.Color = Color.White.WithAlpha(res != null ? 1 : .25f);
        Cell.SetSpriteDynamic($"ui_goods_{res?.Quality ?? 0}");
        if (res != null)
            Face.SetSpriteDynamic($"hero_{res.CardResId}");
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].SetActive(i < res?.CardLvl);
    }
}
