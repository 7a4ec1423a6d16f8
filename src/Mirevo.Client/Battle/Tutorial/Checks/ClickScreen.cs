namespace Mirevo.Client.Battle;

/// <summary>The player has pressed and let go, anywhere.</summary>
public class ClickScreen : NewsCheck
{
    bool _isDown;

    protected override Action Listen()
    {
        _isDown = false;
        return InputListenerManager.Instance.TouchDownEvents.Begin(OnDown) + InputListenerManager.Instance.TouchUpEvents.Begin(OnUp);
    }

    void OnDown() => _isDown = true;

    void OnUp()
    {
        if (_isDown && !UIPopupDialog.IsVisable) // a click that answers a question isn't meant
            Trigger();
    }
}
