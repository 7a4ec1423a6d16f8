/*
 * Counts a cool-down in seconds and empties the picture as it runs. Enter starts or restarts it,
 * HookUpdate advances it, and Restore ends it, whether time ran out, a caller asked or the
 * component was disabled.
 */
namespace Mirevo.Client.UI;

/// <summary>Shows the cool-down of a button as a shrinking picture.</summary>
public class UIButtonCD : Component
{
    [Optional] public Image? Image_CD;

    /// <summary>In seconds.</summary>
    public float IntervalTime;

    readonly List<Graphic> _rayImages = [];
    float _curWaitTime;
    bool _isRun;

    public void Enter()
    {
        // Without a picture, no cool-down starts.
        if (Image_CD == null)
            return;
        (_isRun, _curWaitTime) = (true, 0);
        Image_CD.FillAmount = 1;
    }

    /// <summary>Ends the cooldown immediately.</summary>
    public void Restore()
    {
        (_isRun, _curWaitTime) = (false, 0);
        if (Image_CD != null)
            Image_CD.FillAmount = 0;
        foreach (var graphic in _rayImages)
            graphic.HitTarget = true;
    }

    protected override void HookStart()
    {
        // Remembers graphics that accept hits at this moment, plus those on this node even if they
        // do not.
        foreach (var graphic in Node.GetAllBelow<Graphic>(includeInactive: true))
            if (graphic.HitTarget || ReferenceEquals(graphic.Node, Node))
                _rayImages.Add(graphic);
        Restore();
    }

    protected override void HookUpdate()
    {
        if (!_isRun)
            return;
        _curWaitTime += Time.Delta;
        // With an interval of 4, the picture is 0.75 full after 1 second.
        if (_curWaitTime > IntervalTime)
            Restore();
        else if (Image_CD != null)
            Image_CD.FillAmount = 1 - _curWaitTime / IntervalTime;
    }

    protected override void HookDisable() => Restore();
}
