namespace Mirevo.Client.Battle;

/// <summary>Effects where pieces stand.</summary>
static class BoardEffects
{
    public static Node? PlaceOf(UIChessData piece) => PlaceOf(piece.isInBag, piece.PosX, piece.PosY);

    public static Node? PlaceOf(bool isOnBench, int x, int y) => isOnBench
        ? UIChessmanPresenterPanel.Instance?.HandCards.ElementAtOrDefault(x)?.Node
        : SceneTemplatesArea.Instance?.GetGrid(x, y)?.Node;

    public static void PlayAt(Node? place, string? effect, float seconds)
    {
        if (place is not null && !string.IsNullOrEmpty(effect))
            AutoDestroyManager.Instance.AddAsync(effect, place, Vector3.Zero, Vector3.One, Quaternion.Identity, seconds);
    }
}
