namespace Mirevo.Client.Economy;

/// <summary>A row of cells in a long list of the bag. The rows that are in sight at first slide in, one after the other.</summary>
public abstract class BagRow<TCell, TData> : UILink, IScrollViewFillItem where TCell : UILink
{
    const float Way = 150, Delay = .06f, SlideTime = .3f;

    /// <summary>Copied for each goods.</summary>
    public TCell Cell;
    public CanvasGroup Cells;

    readonly List<TCell> _cells = [];
    bool _hasAppeared;

    public override void Initialize() => Cell.Node.SetActive(false);

    /// <param name="p">The data of its cells.</param>
    void IScrollViewFillItem.SetFillParam(object? p, int idx)
    {
        if (p is not IReadOnlyList<TData> datas)
            return;
        DoInitIfDont();
        _cells.ShowFor(datas, Cell, Cells.Node, Fill);
        if (!_hasAppeared && Node.GetAbove<ScrollViewFiller>()?.CurShowItemCount > idx)
            PlayAnim(idx + 1);
        _hasAppeared = true;
    }

    protected abstract void Fill(TCell cell, TData data);

    protected override void HookDisable()
    {
        Tween.KillAll(Cells.RectNode);
        Tween.KillAll(Cells);
        Place(0, 1);
    }

    void PlayAnim(int place)
    {
        Place(Way, 0);
        Tween.MoveAnchoredX(Cells.RectNode, 0, SlideTime).SetDelay(place * Delay).SetEase(Ease.OutCubic);
        Tween.Fade(Cells, 1, SlideTime).SetDelay(place * Delay);
    }

    void Place(float x, float alpha)
    {
        Cells.RectNode.AnchoredPosition = Cells.RectNode.AnchoredPosition with { X = x };
        Cells.Alpha = alpha;
    }
}
