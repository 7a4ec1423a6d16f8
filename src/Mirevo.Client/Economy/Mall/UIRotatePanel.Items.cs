namespace Mirevo.Client.Economy;

public partial class UIRotatePanel
{
    /// <summary>How far the ends of a non-circular wheel can be turned past the selected position.</summary>
    const float Overshoot = 45;

    /// <summary>Unused items, the oldest first.</summary>
    readonly Queue<UIDiscMoveItem> _freeItems = [];

    /// <summary>Items on the arc, by decreasing angle and increasing index.</summary>
    readonly List<UIDiscMoveItem> _moveItems = [];

    /// <summary>The wheel is circular.</summary>
    bool _bCycle;

    /// <param name="bAdjust">Stops at the ends of the wheel.</param>
    public void MoveItems(float angleV, bool bAdjust)
    {
        if (_moveItems.Count == 0)
            return;
        if (bAdjust)
            angleV = Limited(angleV);
        foreach (var item in _moveItems)
            item.Angle += angleV;
        CheckItems(angleV);
        RefreshItems();
    }

    /// <summary>Places all items according to their angles.</summary>
    public void RefreshItems()
    {
        foreach (var item in _moveItems)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(item.Angle));
            item.Tra.LocalPosition = CenterPos.LocalPosition + Radius * new Vector3(cos, sin, 0);
            var scale = 1 - (1 - MaxScale) * MathF.Abs(sin);
            item.GetScaleTra.LocalScale = new Vector3(scale, scale, 1);
        }
    }

    /// <summary>Returns the item closest to the selected position.</summary>
    public UIDiscMoveItem? GetNearItem()
    {
        UIDiscMoveItem? nearest = null;
        foreach (var item in _moveItems)
            if (nearest is null || MathF.Abs(item.Angle - ContrastAngle) < MathF.Abs(nearest.Angle - ContrastAngle))
                nearest = item;
        return nearest;
    }

    float Limited(float turn)
    {
        var (first, last) = (_moveItems[0].Angle, _moveItems[^1].Angle);
        return turn > 0
            ? Math.Clamp(last + turn, 0, ContrastAngle + Overshoot) - last
            : Math.Clamp(first + turn, ContrastAngle - Overshoot, 360) - first;
    }

    /// <summary>Removes items that have left the arc, and fills the gaps at its ends.</summary>
    /// <param name="turn">The last turn, in degrees.</param>
    void CheckItems(float turn)
    {
        var (angle, index) = turn > 0 ? (_moveItems[^1].Angle, _moveItems[^1].Idx) : (_moveItems[0].Angle, _moveItems[0].Idx);
        for (var i = _moveItems.Count - 1; i >= 0; i--)
            if (_moveItems[i].Angle < MinAngle || _moveItems[i].Angle > MaxAngle)
                Park(i);
        if (_moveItems.Count == 0)
            BringBack(angle, index, turn);
        if (_moveItems.Count == 0)
            return;

        var last = _moveItems[^1];
        for (var k = 1; k <= (int)((last.Angle - MinAngle) / OnceAngle); k++)
            if (PlaceOf(last.Idx + k) is { } place && TakeItem(last.Angle - OnceAngle * k, place) is { } item)
                _moveItems.Add(item);
        var first = _moveItems[0];
        for (var k = 1; k <= (int)((MaxAngle - first.Angle) / OnceAngle); k++)
            if (PlaceOf(first.Idx - k) is { } place && TakeItem(first.Angle + OnceAngle * k, place) is { } item)
                _moveItems.Insert(0, item);
    }

    /// <summary>Adds the right item if the wheel turned so fast that all items left the arc in one frame.</summary>
    void BringBack(float angle, int index, float turn)
    {
        var steps = turn > 0 ? (int)MathF.Ceiling((angle - MaxAngle) / OnceAngle) : -(int)MathF.Ceiling((MinAngle - angle) / OnceAngle);
        if (TakeItem(angle - OnceAngle * steps, Wrapped(index + steps)) is { } item)
            _moveItems.Add(item);
    }

    /// <summary>Null beyond the ends of a non-circular wheel.</summary>
    int? PlaceOf(int index) => _bCycle ? Wrapped(index) : index >= 0 && index < _allDatas.Count ? index : null;

    int Wrapped(int index) => (index % _allDatas.Count + _allDatas.Count) % _allDatas.Count;

    UIDiscMoveItem? TakeItem(float angle, int index)
    {
        if (!_freeItems.TryDequeue(out var item))
        {
            if ((item = SceneObjectPoolMgr.Alloc<UIDiscMoveItem>()) is null)
                return null;
            item.Node.SetParent(Node, keepWorld: false);
            item.Node.LocalScale = Vector3.One;
            item.Init(OnClickItem);
        }
        item.Node.SetActive(true);
        (item.Angle, item.Idx) = (angle, index);
        item.SetData(_allDatas[index]);
        return item;
    }

    void Park(int place)
    {
        _moveItems[place].Node.SetActive(false);
        _freeItems.Enqueue(_moveItems[place]);
        _moveItems.RemoveAt(place);
    }

    void DestroyItems()
    {
        foreach (var item in _moveItems.Concat(_freeItems))
            item.Node.DestroyNow();
        _moveItems.Clear();
        _freeItems.Clear();
    }
}
