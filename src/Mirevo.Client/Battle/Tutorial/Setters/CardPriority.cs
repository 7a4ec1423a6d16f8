namespace Mirevo.Client.Battle;

/// <summary>Decides whether some cards can be pressed, and before what.</summary>
public abstract class CardPriority : DateSet
{
    /// <summary>Places in their row.</summary>
    public List<int> CardPosIds = [];

    public PriorityType Priority;
    public bool IsRemove;

    protected abstract IEnumerable<Component> Cards { get; }

    protected override void Apply()
    {
        if (UIBattleMirevoPresenter.Instance is not { } hand)
            return;
        var place = 0;
        foreach (var card in Cards)
            if (!CardPosIds.Contains(place++))
                continue;
            else if (IsRemove)
                InputListenerManager.UnInputRegister(card.Node);
            else
                InputListenerManager.RegisterInputEvent(card.Node, hand.CardPresenterCallBack, Priority);
    }
}
