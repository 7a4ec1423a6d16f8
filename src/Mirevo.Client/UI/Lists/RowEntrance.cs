namespace Mirevo.Client.UI;

/// <summary>
/// Lets the rows of the first screen come in one after the other. Rows that are scrolled into view later are simply there.
/// </summary>
public class RowEntrance : Component
{
    /// <summary>How far a row slides.</summary>
    public float offent = 150;

    /// <summary>In seconds, like the next three. The delay grows with each row.</summary>
    public float moveDelay = .1f;
    public float moveDuration = .4f, alphaDelay = .1f, alphaDuration = .4f;

    int _currentIndex = -1;
    bool _isPlay = true;

    public void Fill(int idx)
    {
        if (!_isPlay || idx < 0)
            return;
        _isPlay = _currentIndex < idx;
        _currentIndex = idx;
        if (_isPlay && GetAbove<ScrollViewFiller>() is { } list && list.CurShowItemCount > idx)
            PlayAnim(idx + 1);
        _isPlay = false;
    }

    void PlayAnim(int idx)
    {
        UITweenAlphaCanvasGroup.Play(Node, 0, 1, alphaDuration, alphaDelay * idx, playOnce: true);
        UITweenMove.Play(Node, offent, moveDuration, moveDelay * idx, moveType: MoveType.Right, playOnce: true);
    }
}
