namespace Mirevo.Client.Battle;

/// <summary>Lights up the cells that a piece could reach from where it would stand.</summary>
sealed class RangeMarks
{
    const string Effect = "Effect/Templates/UI:ui_battleTip_atkDistance";

    readonly List<Node> _marks = [];
    int _shown;

    public void Show(UIChessData piece, BattleChessGrid from)
    {
        var range = piece.Res!.SheetData.atk_range / CardShowView.UnitsPerCell;
        var reach = (int)MathF.Ceiling(range);
        _shown = 0;
        for (var y = from.GridY - reach; y <= from.GridY + reach; y++)
            for (var x = from.GridX - reach; x <= from.GridX + reach; x++)
            {
                var (right, up) = (x - from.GridX, y - from.GridY);
                if ((right, up) != (0, 0) && right * right + up * up <= range * range
                    && SceneTemplatesArea.Instance.GetGrid(x, y) is { } cell)
                    Mark(cell.Node);
            }
        for (var i = _shown; i < _marks.Count; i++)
            _marks[i].SetActive(false);
    }

    public void Clear()
    {
        foreach (var mark in _marks)
            SceneObjectPoolMgr.Recycle(mark);
        _marks.Clear();
    }

    void Mark(Node cell)
    {
        if (_shown == _marks.Count)
        {
            if (SceneObjectPoolMgr.Alloc(Effect, cell) is not { } mark)
                return;
            _marks.Add(mark);
        }
        _marks[_shown].ResetTransfrom(cell);
        _marks[_shown++].SetActive(true);
    }
}
