/*
 * Moves the doubled row by one banner, from the timer or at the end of a drag. UpdateRaw sets
 * _isMoveing, which keeps drags and further turns out until OnTurned clears it and restarts the
 * timer.
 */
namespace Mirevo.Client.Lobby;

public partial class UIHallBanner
{
    /// <summary>Turns to the next banner, or to the one before.</summary>
    public void UpdateRaw()
    {
        if (_isDrag || _count < 2)
            return;
        _isMoveing = true;
        if (_norRaw)
        {
            // With 3 banners the row has places 0 to 5: going on from 5 jumps to 2 and then slides
            // to 3.
            if (_indexWindow >= windowCount * _count - 1)
                JumpTo(_indexWindow % _count);
            _indexWindow++;
        }
        else
        {
            if (_indexWindow == 0)
                JumpTo(_count);
            _indexWindow--;
        }
        ScrollRectExtension.DragTargetToViewPort(_scrollViewBanner, _listBannerItem[_indexWindow].RectNode, OnTurned, TurnSpeed);
    }

    /// <summary>Jumps to the same banner in the other copy of the row, so that there is always a next one.</summary>
    void OnTurned()
    {
        // With 3 banners, arriving at 3 forwards jumps to 0, and arriving at 2 backwards jumps to
        // 5.
        JumpTo(_norRaw ? _indexWindow % _count : _indexWindow % _count + _count);
        if (_listBannerItem[_indexWindow].banner is { } banner)
            BannerEvents.TellSeen(banner);
        (_isMoveing, _norRaw, _isDrag) = (false, true, false);
        StartTurning();
    }

    void JumpTo(int index)
    {
        _indexWindow = index;
        ScrollRectExtension.DragTargetToViewPort(_scrollViewBanner, _listBannerItem[index].RectNode, null, speed: 0);
    }

    void StartTurning()
    {
        // Cancelling first keeps a single timer running and gives the new banner its full time.
        CancelCalls(UpdateRaw);
        CallRepeating(UpdateRaw, UpdateRawTime, UpdateRawTime);
    }

    void OnBeginDrag(PointerEvent pointer)
    {
        if (_isMoveing)
            return;
        (_isDrag, _vectorBegin) = (true, pointer.Position);
        UITweenScrollRect.Stop(_scrollViewBanner);
    }

    void OnEndDrag(PointerEvent pointer)
    {
        if (_isMoveing)
            return;
        _isDrag = false;
        // A drag that ends where it began counts as forwards.
        _norRaw = pointer.Position.X <= _vectorBegin.X;
        UpdateRaw();
    }
}
