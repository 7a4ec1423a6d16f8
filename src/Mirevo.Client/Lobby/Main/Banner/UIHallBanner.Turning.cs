namespace Mirevo.Client.Lobby;

public partial class UIHallBanner
{
    /// <summary>Turns to the next banner, or to the one before.</summary>
    public void UpdateRaw()
    {
        if (isDrag || count < 2)
            return;
        isMoveing = true;
        if (norRaw)
        {
            if (indexWindow >= windowCount * count - 1)
                JumpTo(indexWindow % count);
            indexWindow++;
        }
        else
        {
            if (indexWindow == 0)
                JumpTo(count);
            indexWindow--;
        }
        ScrollRectExtension.DragTargetToViewPort(scrollView, listBannerItem[indexWindow].RectNode, OnTurned, TurnSpeed);
    }

    /// <summary>Jumps to the same banner in the other copy of the row, so that there is always a next one.</summary>
    void OnTurned()
    {
        JumpTo(norRaw ? indexWindow % count : indexWindow % count + count);
        if (listBannerItem[indexWindow].banner is { } banner)
            BannerEvents.TellSeen(banner);
        (isMoveing, norRaw, isDrag) = (false, true, false);
        StartTurning();
    }

    void JumpTo(int index)
    {
        indexWindow = index;
        ScrollRectExtension.DragTargetToViewPort(scrollView, listBannerItem[index].RectNode, null, speed: 0);
    }

    void StartTurning()
    {
        CancelCalls(nameof(UpdateRaw));
        CallRepeating(nameof(UpdateRaw), UpdateRawTime, UpdateRawTime);
    }

    void OnBeginDrag(PointerEvent pointer)
    {
        if (isMoveing)
            return;
        (isDrag, vectorBegin) = (true, pointer.Position);
        UITweenScrollRect.Stop(scrollView);
    }

    void OnEndDrag(PointerEvent pointer)
    {
        if (isMoveing)
            return;
        isDrag = false;
        norRaw = pointer.Position.X <= vectorBegin.X;
        UpdateRaw();
    }
}
