namespace Mirevo.Client.Battle;

/// <summary>The special rule of a melee. Explains itself as long as it is pressed. Players' maps tell theirs with the others.</summary>
public class UIMeleeRuleWindow : Component
{
    public Image MeleeImage;
    public Text Title;

    static uint Rule => BattleLogicHelper.CreateInfo!.MeleeRule;

    public void Install()
    {
        Node.SetActive(BattleLogicHelper.CreateInfo is { IsMeleeModel: true, Workshop: null });
        if (!Node.ActiveSelf)
            return;
        MeleeImage.SetSpriteDynamic($"MeleeIcon_{Rule}");
        Title.Content = Localization.GetText($"MeleeTaskRule_{Rule}_Title");
        InputListenerManager.RegisterInputEvent(Node, new InputCallback
        {
            PressCallBack = () =>
                UIBubbleTips.OpenBubbleTip(BubbleTipType.Text,
                    new BubbleTipViewData(Node, new TextBubbleTipData(Title.Content, Lines()), false,
                        UIBubbleTipElement.AdaptionDir.Right)),
            CancelCallBack = static _ => UIBubbleTips.CloseBubbleTip(BubbleTipType.Text),
        }, PriorityType.UI);
    }

    protected override void HookDestroy() => InputListenerManager.UnInputRegister(Node);

    static string[] Lines()
    {
        var lines = new List<string>();
        while (Localization.GetTextSimple($"MeleeTaskRule_{Rule}_{lines.Count + 1}") is { Length: > 0 } line)
            lines.Add(line);
        return [.. lines];
    }
}
