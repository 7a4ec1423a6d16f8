namespace Mirevo.Client.Battle;

/// <summary>So many pieces are on the bench.</summary>
public class BuyCard : StateCheck
{
    public int BuyCount = 1;

    public override bool IsMet => BattleLogicHelper.LockPlayer is not { } player || player.GetHandCardCount() >= BuyCount;
}
