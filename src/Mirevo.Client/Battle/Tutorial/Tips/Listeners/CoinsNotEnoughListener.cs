namespace Mirevo.Client.Battle;

/// <summary>The player wanted something and couldn't pay.</summary>
public class CoinsNotEnoughListener : EventListenerBase
{
    protected override Action? OnListen() => UIBattleHelper.OnShowErrorTipsCallback.Begin(OnError);

    void OnError(string key)
    {
        if (key == BattleError.NoGold)
            Notify();
    }
}
