namespace Mirevo.Client.UI;

/// <summary>A progress bar that changes its length. The length in the template means full.</summary>
public class UIImageProgressTween : Component
{
    public enum MoveDir { X, Y }

    /// <summary>Defaults to this node.</summary>
    [Authored, Optional] RectNode? _targetRect;

    /// <summary>Units per second. Every change takes the time of a full bar.</summary>
    [Authored] float _moveSpeed = 200;

    [Authored] MoveDir _curMoveDir;

    float _curProgress, _maxlenth;
    bool _isInstalled;
    Tween _curMoveTween;

    Axis Along => _curMoveDir == MoveDir.X ? Axis.Horizontal : Axis.Vertical;

    /// <summary>Measures the full bar. Only needed once.</summary>
    public void Install()
    {
        if (_isInstalled)
            return;
        _isInstalled = true;
        if (_targetRect == null)
            _targetRect = RectNode;
        _maxlenth = Length;
    }

    /// <param name="progress">0 to 1.</param>
    public void FreshValue(float progress)
    {
        Install();
        var end = Begin(progress);
        if (_curProgress is 0 or 1 || _moveSpeed <= 0)
            Length = end;
        else
            _curMoveTween = Tween.To(() => Length, length => Length = length, end, _maxlenth / _moveSpeed).SetTarget(_targetRect!);
    }

    /// <inheritdoc cref="FreshValue"/>
    public void FreshValueNoTween(float progress)
    {
        if (_targetRect != null)
            Length = Begin(progress);
    }

    public float GetCurProgress() => _curProgress;

    protected override void HookWake() => Install();

    float Length
    {
        get => Along == Axis.Horizontal ? _targetRect!.Size.X : _targetRect!.Size.Y;
        set => _targetRect!.SetSize(Along, value);
    }

    /// <returns>The target length.</returns>
    float Begin(float progress)
    {
        _curProgress = Math.Clamp(progress, 0, 1);
        _curMoveTween.Kill();
        return _curProgress * _maxlenth;
    }
}
