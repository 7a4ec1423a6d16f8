namespace Mirevo.Client.Battle;

/// <summary>Rings under the pieces that the player looks at.</summary>
sealed class PieceRings
{
    public const string Effect = "Effect/Templates/UI:UI_zc_fangzhi";

    readonly List<(Node Ring, Node Piece)> _rings = [];
    Node? _spare;

    /// <summary>Keeps one, so that the first press needn't wait for it to be loaded.</summary>
    public void Begin(Node parent)
    {
        _spare = SceneObjectPoolMgr.Alloc(Effect, parent);
        _spare?.SetActive(false);
    }

    public void End()
    {
        Clear();
        SceneObjectPoolMgr.Recycle(ref _spare);
    }

    public void Add(Node piece, bool isMultiple)
    {
        if (!isMultiple)
            Clear();
        if (SceneObjectPoolMgr.Alloc(Effect, piece) is not { } ring)
            return;
        ring.SetLayer(Layers.Default, true);
        _rings.Add((ring, piece));
    }

    public void Remove(Node piece)
    {
        for (var i = _rings.Count - 1; i >= 0; i--)
            if (ReferenceEquals(_rings[i].Piece, piece))
                RemoveAt(i);
    }

    public void Clear()
    {
        for (var i = _rings.Count - 1; i >= 0; i--)
            RemoveAt(i);
    }

    void RemoveAt(int index)
    {
        SceneObjectPoolMgr.Recycle(_rings[index].Ring);
        _rings.RemoveAt(index);
    }
}
