namespace Mirevo.Client.Battle;

/// <summary>The player wanted something and couldn't pay.</summary>
public class CoinsNotEnoughListener : EventListenerBase
{
    protected override void OnListen() => UIBattleHelper.OnShowErrorTipsCallback.Add(OnError);

    protected override void OnStop() => UIBattleHelper.OnShowErrorTipsCallback.Remove(OnError);

    void OnError(string key)
    {
        if (key == BattleError.NoGold)
            Notify();
    }
}
