namespace Mirevo.Client.UI;

/// <summary>Scrolls a horizontal view page by page. Automatic scrolling goes to the last page and back. Pages start at 1.</summary>
public class ScrollRectHorizontalPage : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Seconds to reach the page.</summary>
    const float SMOOTH_TIME = .2f;

    /// <summary>Smaller differences are ignored.</summary>
    const float Least = .01f;

    public ScrollView scrollRect;
    public bool AutoPlay;

    Action<int>? _onCurrentIndexChange;
    int _currentIndex;
    int _allCount, _startIndex, _endIndex;
    float _intervalTime, _currentTime;

    /// <summary>True while it returns to a page.</summary>
    bool _isMoved;

    float _downScrollRectValue;
    bool _mNeedMove;
    float _nextTargetValue, _mMoveSpeed;

    /// <summary>0 until the first page turn.</summary>
    public int CurrentIndex
    {
        get => _currentIndex;
        set
        {
            if (_currentIndex == value)
                return;
            _currentIndex = value;
            _onCurrentIndexChange?.Invoke(value);
        }
    }

    /// <summary>Doesn't move the view.</summary>
    /// <param name="intervalTime">Seconds between two pages.</param>
    /// <param name="startIndex">The first page to turn to.</param>
    /// <param name="endIndex">−1 for the last page.</param>
    public void SetParam(int allCount, bool autoPlay, int intervalTime, int startIndex, int endIndex, Action<int>? onCurrentIndexCallback)
    {
        (_allCount, AutoPlay, _intervalTime) = (allCount, autoPlay, intervalTime);
        (_startIndex, _endIndex, _onCurrentIndexChange) = (startIndex, endIndex == -1 ? allCount : endIndex, onCurrentIndexCallback);
    }

    /// <summary>Turns to the next or previous page. Stops at the ends.</summary>
    public void AutoMove(bool isPlayForward)
    {
        var seen = Math.Max(CurrentIndex, _startIndex);
        CurrentIndex = Math.Clamp(isPlayForward ? seen + 1 : seen - 1, _startIndex, Math.Max(_startIndex, _endIndex));
        (_nextTargetValue, _mNeedMove, _currentTime) = (PlaceOf(CurrentIndex), true, 0);
        if (CurrentIndex == (isPlayForward ? _endIndex : _startIndex))
            _isMoved = isPlayForward;
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        _downScrollRectValue = scrollRect.HorizontalPosition;
        _mNeedMove = false;
        if (!HearsDragsItself)
            scrollRect.OnBeginDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!HearsDragsItself)
            scrollRect.OnDrag(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!HearsDragsItself)
            scrollRect.OnEndDrag(pointer);
        var way = scrollRect.HorizontalPosition - _downScrollRectValue;
        if (MathF.Abs(way) > Least)
            AutoMove(isPlayForward: way > 0);
        _mMoveSpeed = 0;
    }

    protected override void HookWake() => scrollRect.HorizontalPosition = PlaceOf(CurrentIndex);

    protected override void HookUpdate()
    {
        if (_mNeedMove)
        {
            var place = scrollRect.HorizontalPosition;
            _mNeedMove = MathF.Abs(place - _nextTargetValue) >= Least;
            scrollRect.HorizontalPosition = _mNeedMove
                ? Smoothing.Damp(place, _nextTargetValue, ref _mMoveSpeed, SMOOTH_TIME, Time.Delta) : _nextTargetValue;
            if (!_mNeedMove)
                return;
        }
        if (!AutoPlay)
            return;
        _currentTime += Time.Delta;
        if (_intervalTime - _currentTime < Least)
            AutoMove(isPlayForward: !_isMoved);
    }

    bool HearsDragsItself => ReferenceEquals(scrollRect.Node, Node);

    float PlaceOf(int page) => _allCount > 1 ? Math.Clamp((page - 1f) / (_allCount - 1), 0, 1) : 0;
}
