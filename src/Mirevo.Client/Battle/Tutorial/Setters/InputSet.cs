namespace Mirevo.Client.Battle;

/// <summary>Base of the input switches. The tutorial's end sets them all back.</summary>
public abstract class InputSet : DateSet
{
    public bool IsActive;

    /// <summary>Everything works as it should outside the tutorial.</summary>
    public static void Restore()
    {
        if (UISystem.HasInstance)
            UISystem.Instance.EventSystem_.Enabled = true;
        if (InputListenerManager.Instance is { } input)
            input.IsOpenAllInput = input.IsOpenDouble = input.IsOpenDrag = input.IsOpenLongPress = true;
    }

    protected abstract void Switch(InputListenerManager input);

    protected override void Apply() => Switch(InputListenerManager.Instance);
}
