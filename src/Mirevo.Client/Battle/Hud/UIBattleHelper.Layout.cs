using System.Collections;

namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    const float WedgeSpeed = 5;

    /// <summary>Hides a panel for a frame while its layout updates, because texts only know their size after that.</summary>
    /// <param name="callback">Called when the panel is visible.</param>
    public static void ForceFreshLayout(RectNode? panel, Action? callback)
    {
        if (panel == null)
            return;
        panel.LocalScale = Vector3.Zero;
        Layout.Now(panel);
        UISystem.Instance.StartRoutine(Finish());

        IEnumerator Finish()
        {
            yield return null;
            if (panel.IsDestroyed)
                yield break;
            Layout.Now(panel);
            panel.LocalScale = Vector3.One;
            callback?.Invoke();
        }
    }

    /// <summary>The dark part of what has to rest shrinks smoothly, though its time comes in steps.</summary>
    /// <param name="share">What is left of the pause.</param>
    public static void EaseWedge(this Image wedge, float share) => wedge.FillAmount =
        share != 0 && wedge.FillAmount > share ? float.Lerp(wedge.FillAmount, share, Time.Delta * WedgeSpeed) : share;

    /// <summary>What an effect for a piece is tied to: its place on the bench, or its figure on the board. Null if it isn't seen.</summary>
    public static Node? StandOf(UIChessData piece) =>
        piece.isInBag ? UIChessmanPresenterPanel.Instance?.GetCardElement(piece)?.Node
            : piece is { isInBoard: true, IsVailModel: true } ? piece.ModelRoot
            : null;

    /// <summary>Where a piece is seen, in the world of the windows. Zero if it isn't.</summary>
    public static Vector3 GetChessUIPosition(Entity chessEntity) =>
        new UIChessData(chessEntity) is { IsNotNull: true } piece && StandOf(piece) is { } stand
            ? PlaceOnScreen(stand.Position) : Vector3.Zero;

    /// <summary>Where a point of the scene is seen, in the world of the windows.</summary>
    public static Vector3 PlaceOnScreen(Vector3 scenePoint) => BattleCamera.Instance is { Cam: { } camera }
        ? UISystem.Instance.Camera_.ScreenToWorld(new Vector3(camera.WorldToScreen(scenePoint).AsVector2(), 0)) with { Z = 0 }
        : Vector3.Zero;
}
