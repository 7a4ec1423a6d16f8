namespace Mirevo.Client.UI;

/// <summary>Slides controls out of the way and back.</summary>
public class UIShrinkAnim : Component
{
    public AnimItem[] AnimNodes = [];

    /// <summary>Duration in seconds.</summary>
    public float ShrinkAnimTime = 1, RevertAnimTime = .5f;

    /// <summary>Also moves while the game is paused.</summary>
    public bool RealTime = true;

    float _destRatio, _curRatio;
    bool _inited;

    /// <summary>0 is the normal position, 1 is out of the way.</summary>
    public float CurRatio => _curRatio;

    public void SetState(bool shrink) => _destRatio = shrink ? 1 : 0;

    protected override void HookUpdate()
    {
        if (_curRatio == _destRatio)
            return;
        var time = _destRatio > _curRatio ? ShrinkAnimTime : RevertAnimTime;
        var step = time <= 0 ? 1 : (RealTime ? Time.UnscaledDelta : Time.Delta) / time;
        SetRatio(MathF.Abs(_destRatio - _curRatio) <= step + 1e-5f ? _destRatio : _curRatio + MathF.CopySign(step, _destRatio - _curRatio));
    }

    void SetRatio(float ratio)
    {
        _curRatio = Math.Clamp(ratio, 0, 1);
        foreach (var item in AnimNodes)
        {
            if (item.Node == null)
                continue;
            if (!_inited)
                item.BasePos = item.Node.AnchoredPosition;
            item.Node.AnchoredPosition = item.BasePos + item.Offset * _curRatio;
        }
        _inited = true;
    }

    [Authored]
    public class AnimItem
    {
        [Optional] public RectNode? Node;

        /// <summary>Distance between both positions.</summary>
        public Vector2 Offset;

        /// <summary>The normal position.</summary>
        [NotAuthored] public Vector2 BasePos;
    }
}
