namespace Mirevo.Client.Battle;

/// <summary>A sentence that goes by itself.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.CommandMessage), ResourceConfig("UI/Templates/Battle/Tips/Element/UICommandMessageTip")]
public class UICommandMessageTip : UIBubbleTipElement
{
    public Text Text_Content;

    /// <summary>Seconds.</summary>
    public float Duration = 2;

    float _curTime;

    protected override void OnFresh()
    {
        _curTime = 0;
        Text_Content.Content = ViewData?.Data?.ToString() ?? "";
    }

    protected override void HookUpdate()
    {
        _curTime += Time.Delta;
        if (_curTime >= Duration)
            UIBubbleTips.CloseBubbleTip(BubbleTipType.CommandMessage);
    }
}
