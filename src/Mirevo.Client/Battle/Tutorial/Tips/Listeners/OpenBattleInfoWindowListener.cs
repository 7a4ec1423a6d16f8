namespace Mirevo.Client.Battle;

/// <summary>The player opens the list of all players.</summary>
public class OpenBattleInfoWindowListener : EventListenerBase
{
    protected override void OnListen()
    {
        if (IsFound(UIBattlePlayerPanel.HasInstance))
            UIBattlePlayerPanel.Instance.OpenDesWindowCallback += Notify;
    }

    protected override void OnStop()
    {
        if (UIBattlePlayerPanel.HasInstance)
            UIBattlePlayerPanel.Instance.OpenDesWindowCallback -= Notify;
    }
}
