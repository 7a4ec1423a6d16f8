namespace Mirevo.Client.Economy;

public partial class UIRotatePanel : IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    const float TurnTime = .75f;

    /// <summary>An item this close to the selected position counts as selected, in degrees.</summary>
    const float Near = .5f;

    /// <summary>Converts the finger's last speed into a fling, so the wheel continues at the same speed.</summary>
    const float FlingTime = 1 / 400f;

    const int MostSteps = 20;

    /// <summary>Last position and upward speed of each finger on the wheel.</summary>
    readonly Dictionary<int, (float Y, float Speed, int Frame)> _prePos = [];

    /// <summary>True if the finger has moved since it touched down.</summary>
    bool _bDraged;

    Tween _tween;
    float _lastTmpAngle;

    /// <summary>Progress of the current turn. Setting it turns the wheel.</summary>
    public float LastTmpAngle
    {
        get => _lastTmpAngle;
        set
        {
            var turn = value - _lastTmpAngle;
            _lastTmpAngle = value;
            MoveItems(turn, bAdjust: false);
        }
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        _bDraged = false;
        StopAllMoveRoutine();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!_bDraged && !pointer.Dragging && GetNearItem() is { } item)
            TurnBy(ContrastAngle - item.Angle);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        StopAllMoveRoutine();
        _prePos[pointer.Id] = (HeightOf(pointer), 0, Time.Frame);
    }

    public void OnDrag(PointerEvent pointer)
    {
        ShowSelectTag(false);
        _bDraged = true;
        var y = HeightOf(pointer);
        var way = _prePos.TryGetValue(pointer.Id, out var before) ? before.Y - y : 0;
        MoveItems(RotateScale / 2 * way, bAdjust: true);
        _prePos[pointer.Id] = (y, Time.UnscaledDelta > 0 ? way / Time.UnscaledDelta : 0, Time.Frame);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        StopAllMoveRoutine();
        if (_prePos.Remove(pointer.Id, out var last))
            Fling(Time.Frame - last.Frame <= 1 ? last.Speed * FlingTime : 0); // no fling if the finger had stopped
    }

    protected override void HookDisable() => _prePos.Clear();

    void OnClickItem(UIDiscMoveItem item)
    {
        if (item.Data is null)
            return;
        StopAllMoveRoutine();
        if (MathF.Abs(item.Angle - ContrastAngle) > Near)
            ShowSelectTag(false);
        TurnBy(ContrastAngle - item.Angle);
    }

    /// <summary>Turns to the next item in this direction. Turns further at higher speeds.</summary>
    /// <param name="speed">Positive towards larger angles.</param>
    void Fling(float speed)
    {
        if (GetNearItem() is not { } nearest)
            return;
        var next = speed > 0 ? _moveItems.Find(item => item.Angle <= ContrastAngle)
            : speed < 0 ? _moveItems.FindLast(item => item.Angle >= ContrastAngle)
            : nearest;
        var target = next ?? (speed > 0 ? _moveItems[^1] : _moveItems[0]);
        var way = ContrastAngle - target.Angle + (next is null ? 0 : GetMoveAngle(target.Idx, speed));
        if (way == 0)
            ShowSelectTag(true); // the finger has already moved it back
        else
            TurnBy(way);
    }

    float GetMoveAngle(int startIdx, float speed)
    {
        var steps = (int)MathF.Abs(speed);
        if (!_bCycle)
            steps = Math.Min(steps, speed > 0 ? _allDatas.Count - 1 - startIdx : startIdx);
        return MathF.CopySign(OnceAngle * Math.Clamp(steps, 0, MostSteps), speed);
    }

    void TurnBy(float angle)
    {
        if (angle == 0)
            return;
        _lastTmpAngle = 0;
        _tween = Tween.To(() => LastTmpAngle, value => LastTmpAngle = value, angle, TurnTime).SetTarget(Node)
            .SetEase(Ease.OutBack).OnComplete(MoveEnd);
    }

    void MoveEnd()
    {
        if (GetNearItem() is not { } item)
            return;
        _selCallback?.Invoke(item);
        ShowIndex(item.Idx);
        ShowSelectTag(true);
    }

    void StopAllMoveRoutine() => _tween.Kill();

    /// <summary>In world space, which has the same units as the canvas.</summary>
    float HeightOf(PointerEvent pointer) => GetAbove<Canvas>()?.ScreenToWorld(pointer.Position).Y ?? pointer.Position.Y;
}
