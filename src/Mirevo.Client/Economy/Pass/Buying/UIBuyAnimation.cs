namespace Mirevo.Client.Economy;

/// <summary>Cards side by side: the chosen one in front, the others fanned out behind it at both sides.</summary>
public class UIBuyAnimation : Component
{
    const float SideAlpha = .5f;

    /// <summary>Distances in drawing order from the window: what dims it, the front card, and the frame around all.</summary>
    const int MaskOrder = 20, FrontOrder = 21, OwnOrder = 30, OrderStep = 3;

    public Canvas MaskCanvas;

    /// <summary>The cards from left to right. Hidden ones don't count.</summary>
    public RectNode[] Tabs = [];

    /// <summary>Place of the cards next to the front one.</summary>
    public Vector2 OffsetMain = new(500, -200);

    /// <summary>Added for each further card.</summary>
    public Vector2 OffsetSub = new(400, 0);

    public float DurationMove = .3f;

    int _currentIndex = -1, _topSortOrder;

    DefTweenTrigger? Trigger => Node.Get<DefTweenTrigger>();

    /// <param name="order">Drawing order of the window.</param>
    public void Open(int order, int select)
    {
        SetOrder(Node.Get<Canvas>(), order + OwnOrder);
        SetOrder(MaskCanvas, order + MaskOrder);
        (_currentIndex, _topSortOrder) = (select, order + FrontOrder);
        for (var i = 0; i < Tabs.Length; i++)
        {
            var card = Tabs[i];
            if (!card.ActiveSelf)
                continue;
            SetPlaying(card, false);
            Tween.KillAll(card);
            var (side, further) = (Math.Sign(i - select), Math.Abs(i - select) - 1);
            card.AnchoredPosition = i == select
                ? default : new Vector2((OffsetMain.X + OffsetSub.X * further) * side, OffsetMain.Y + OffsetSub.Y);
            if (card.Get<CanvasGroup>() is { } group)
                group.Alpha = i == select ? 1 : SideAlpha;
        }
        SetOrders();
        if (!IsCard(select))
            return;
        var front = Tabs[select];
        UIBuyPassport.SetSwitchBtn(front);
        ResetTabTitle(select);
        front.GetBelow<Animator>()?.Enabled = true;
        Play("FadeIn", null, () => ShowEffect(front, _currentIndex == select));
    }

    /// <returns>False if that card is in front already, hidden, or doesn't exist.</returns>
    public bool JumpTo(int index)
    {
        if (index == _currentIndex || !IsCard(index))
            return false;
        var old = _currentIndex;
        if (IsCard(old))
        {
            Play(old < index ? "FadeOut_ItemToLeft" : "FadeOut_ItemToRight", Tabs[old], () => ResetTabTitle(old));
            SetPlaying(Tabs[old], false);
        }
        _currentIndex = index;
        var front = Tabs[index];
        UIBuyPassport.SetSwitchBtn(front);
        ResetTabTitle(index);
        Play("FadeIn_Item", front, null);
        SetPlaying(front, true);
        for (var i = 0; i < Tabs.Length; i++)
            if (i != index && i != old && Tabs[i].ActiveSelf)
                Tween.MoveAnchored(Tabs[i], SidePlace(i - index), DurationMove);
        SetOrders();
        return true;
    }

    /// <summary>The title slides in from the same place each time.</summary>
    public void ResetTabTitle(int index)
    {
        if (Tabs[index].Find("ImgTitle") is RectNode title)
            title.AnchoredPosition = title.AnchoredPosition with { X = 300 };
    }

    bool IsCard(int index) => index >= 0 && index < Tabs.Length && Tabs[index].ActiveSelf;

    Vector2 SidePlace(int steps)
    {
        var place = new Vector2(OffsetMain.X * Math.Sign(steps), OffsetMain.Y);
        return Math.Abs(steps) > 1 ? place + new Vector2(OffsetSub.X * steps, OffsetSub.Y * Math.Abs(steps)) : place;
    }

    void SetOrders()
    {
        for (var i = 0; i < Tabs.Length; i++)
            if (Tabs[i].ActiveSelf)
                SetOrder(Tabs[i].Get<Canvas>(), _topSortOrder - OrderStep * Math.Abs(_currentIndex - i));
    }

    void Play(string state, RectNode? card, Action? done)
    {
        if (card != null)
            Trigger?.ResetStateTargets(state, [card]);
        if (Trigger?.OnTriggerMT(state, done) != true)
            done?.Invoke();
    }

    static void SetPlaying(RectNode card, bool on)
    {
        if (card.GetBelow<Animator>() is { } animator)
        {
            animator.Enabled = on;
            if (on)
                animator.Play("play");
        }
        ShowEffect(card, on);
    }

    static void ShowEffect(RectNode card, bool on) => card.Find("Effect")?.SetActive(on);

    static void SetOrder(Canvas? canvas, int order)
    {
        if (canvas != null)
            (canvas.OverrideSorting, canvas.SortOrder) = (true, order);
    }
}
