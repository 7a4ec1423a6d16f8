namespace Mirevo.Client.Battle;

/// <summary>Shows a tip next to a control while it is pressed.</summary>
public class UITextTipTrigger : Component
{
    public enum TriggerType { None, Click, Press, LongPress }

    /// <summary>Text keys.</summary>
    public string TitleText = "", ShowText = "";

    public TriggerType Trigger = TriggerType.LongPress;

    public void OnTriggerText() => UIBubbleTips.OpenBubbleTip(BubbleTipType.Text,
        new BubbleTipViewData(Node, new TextBubbleTipData(Localization.GetText(TitleText), "", Localization.GetText(ShowText))));

    protected override void HookStart()
    {
        var callback = new InputCallback { CancelCallBack = _ => UIBubbleTips.CloseBubbleTip(BubbleTipType.Text, Node) };
        switch (Trigger)
        {
            case TriggerType.Click: callback.ClickCallBack = OnTriggerText; break;
            case TriggerType.Press: callback.PressCallBack = OnTriggerText; break;
            case TriggerType.LongPress: callback.LongPressCallBack = OnTriggerText; break;
        }
        InputListenerManager.RegisterInputEvent(Node, callback, PriorityType.UI);
    }
}
