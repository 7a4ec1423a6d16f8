namespace Mirevo.Client.Battle;

/// <summary>
/// A row of hero cards that slide to their places. Unseen placeholders are laid out in a row of their own, one for each card; the cards
/// glide after them, so changing their order is all it takes.
/// </summary>
public class UICardsInteractiveAnimCtrl : Component
{
    /// <summary>The row of placeholders.</summary>
    public RectNode BindContent;

    /// <summary>Parent of the cards.</summary>
    public Node AnimContent;

    /// <summary>The template of the placeholders.</summary>
    public LayoutElement BindPoint;

    /// <summary>How fast cards move to their place. The speed is proportional to the remaining distance.</summary>
    public float ReplySpeed = 10;

    readonly List<Node> _bindList = [];

    /// <summary>In the order they were added.</summary>
    [NotAuthored] public List<UIBattleHeroCardElement> CurList = [];

    /// <summary>The card gets its place at the next <see cref="FreshIndex"/>.</summary>
    public void AddCurCtrlList(UIBattleHeroCardElement card)
    {
        if (CurList.Count == 0)
            Initialized(card);
        _bindList.Add(MakePlaceholder());
        Utility.ResetTransfrom(card.Node, AnimContent);
        CurList.Add(card);
    }

    /// <summary>Sets the placeholders to the size of the cards.</summary>
    public void Initialized(UIBattleHeroCardElement card)
    {
        var size = card.SelfRect.Size;
        BindPoint.RectNode.SetSize(size);
        (BindPoint.PreferredWidth, BindPoint.PreferredHeight) = (size.X, size.Y);
    }

    /// <summary>Sorts the cards by the positions of their pieces. Cards without a piece fill the gaps.</summary>
    public void FreshIndex()
    {
        var spare = new Queue<UIBattleHeroCardElement>(CurList.Where(static card => card.Data.IsNull));
        var order = new List<UIBattleHeroCardElement>();
        for (var slot = 0; slot < CurList.Count; slot++)
            if ((CurList.Find(card => card.Data.IsNotNull && card.Data.PosX == slot)
                ?? (spare.TryDequeue(out var empty) ? empty : null)) is { } next)
                order.Add(next);

        var places = BindContent.Children.Where(_bindList.Contains).ToArray();
        for (var i = 0; i < order.Count; i++)
        {
            var card = order[i];
            card.Node.Name = $"Index:{i}";
            card.Node.SetActive(true);
            (card.Index, card.BindPoint) = (i, places[i]);
            card.Node.SiblingIndex = i;
        }
    }

    /// <summary>Makes room for a card being dragged in.</summary>
    public void AddSortCard(UIBattleHeroCardElement card) => card.BindPoint = MakePlaceholder();

    public void SetCurSortCard(Node bind, int index)
    {
        bind.SiblingIndex = index;
        Layout.Now(BindContent);
    }

    public void RemoveSortCardBind(UIBattleHeroCardElement card)
    {
        card.BindPoint.Destroy();
        card.BindPoint = null;
    }

    /// <summary>Returns the slot where the card would land if released now.</summary>
    public int GetAddCardInListIndex() => Nearest()?.Index ?? 0;

    public UIBattleHeroCardElement? GetSortCardNearCard(UIBattleHeroCardElement? sortCard = null) => Nearest();

    /// <summary>Cards slow down as they arrive and never overshoot.</summary>
    protected override void HookLateUpdate()
    {
        if (!AnimContent.ActiveInTree)
            return;
        var share = Math.Clamp(Time.Delta * ReplySpeed, 0, 1);
        foreach (var card in CurList)
        {
            if (card.CardPoint != null)
                card.CardPoint.LocalPosition *= 1 - share;
            if (card.BindPoint != null)
                card.Node.Position = Vector3.Lerp(card.Node.Position, card.BindPoint.Position, share);
        }
    }

    Node MakePlaceholder()
    {
        var copy = BindPoint.Node.Copy(BindContent);
        Utility.ResetTransfrom(copy, BindContent);
        copy.SetActive(true);
        return copy;
    }

    UIBattleHeroCardElement? Nearest()
    {
        var x = InputListenerManager.Instance.GetInputMouseWorldPos().X;
        return CurList.Where(static card => card.BindPoint != null).MinBy(card => MathF.Abs(card.BindPoint!.Position.X - x));
    }
}
