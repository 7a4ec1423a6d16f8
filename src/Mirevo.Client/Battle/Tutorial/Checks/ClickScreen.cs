namespace Mirevo.Client.Battle;

/// <summary>The player has pressed and let go, anywhere.</summary>
public class ClickScreen : NewsCheck
{
    bool _isDown;

    protected override void Listen()
    {
        _isDown = false;
        InputListenerManager.RegisterTouchDownEvent(OnDown);
        InputListenerManager.RegisterTouchUpEvent(OnUp);
    }

    protected override void Unlisten()
    {
        InputListenerManager.UnRegisterTouchDownEvent(OnDown);
        InputListenerManager.UnRegisterTouchUpEvent(OnUp);
    }

    void OnDown() => _isDown = true;

    void OnUp()
    {
        if (_isDown && !UIPopupDialog.IsVisable) // a click that answers a question isn't meant
            Trigger();
    }
}
