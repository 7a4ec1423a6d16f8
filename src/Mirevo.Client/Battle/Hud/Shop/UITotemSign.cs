namespace Mirevo.Client.Battle;

/// <summary>The sign of a synergy with a dot for each of its steps.</summary>
public class UITotemSign : Component
{
    public Image Image_Icon;
    public UIBattleGroupBuffPoint Steps;

    public uint Id { get; private set; }

    public void FreshView(uint id, bool isCanClick)
    {
        Id = id;
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(id));
        Steps.ClearView();
        if (isCanClick)
            InputListenerManager.RegisterInputEvent(Node,
                new InputCallback { PressCallBack = Explain,
                    CancelCallBack = _ => UIBubbleTips.CloseBubbleTip(BubbleTipType.Totem, Node) }, PriorityType.UI);
        else
            InputListenerManager.UnInputRegister(Node);
    }

    void Explain() => UIBubbleTips.OpenBubbleTip(BubbleTipType.Totem, new BubbleTipViewData(Node, Id));
}
