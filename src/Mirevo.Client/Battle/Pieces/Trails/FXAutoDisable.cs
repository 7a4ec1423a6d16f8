namespace Mirevo.Client.Battle;

/// <summary>Stays off once something above it was switched off.</summary>
public class FXAutoDisable : Component
{
    protected override void HookDisable()
    {
        if (!Node.ActiveInTree)
            Node.SetActive(false);
    }
}
