namespace Mirevo.Client.Battle;

/// <summary>The sign of a synergy with a dot for each of its steps.</summary>
public class UITotemSign : Component
{
    const float BlinkTime = .5f;

    static readonly Color _lit = Palette.Of("lantern"), _dark = Palette.Of("paper").WithAlpha(.3f);

    public Image Image_Icon;

    /// <summary>One for each step that a synergy can have.</summary>
    public Image?[] Steps = [];

    int _blinking = -1;

    public uint Id { get; private set; }

    public void FreshView(uint id, bool isCanClick)
    {
        Id = id;
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetTotemIcon(UIBattleHelper.TotemIdToIconId(id)));
        foreach (var step in Steps)
            step?.Node.SetActive(false);
        _blinking = -1;
        if (isCanClick)
            InputListenerManager.RegisterInputEvent(Node,
                new InputCallback { PressCallBack = Explain,
                    CancelCallBack = static _ => UIBubbleTips.CloseBubbleTip(BubbleTipType.Totem) }, PriorityType.UI);
        else
            InputListenerManager.UnInputRegister(Node);
    }

    /// <param name="changes">The last step blinks: it is the one that a purchase would light.</param>
    public void ShowSteps(bool changes, IdentityData synergy)
    {
        _blinking = changes ? synergy.EffectNum - 1 : -1;
        for (var i = 0; i < Steps.Length; i++)
        {
            if (Steps[i] is not { } step)
                continue;
            step.Node.SetActive(i < synergy.MaxProgressCount);
            step.Color = i < synergy.EffectNum ? _lit : _dark;
        }
    }

    protected override void HookUpdate()
    {
        if (_blinking >= 0 && _blinking < Steps.Length && Steps[_blinking] is { } step)
            step.Color = _lit.WithAlpha(.35f + .65f * MathF.Abs(MathF.Cos((float)Time.Now / BlinkTime * MathF.PI / 2)));
    }

    protected override void HookDestroy() => InputListenerManager.UnInputRegister(Node);

    void Explain() => UIBubbleTips.OpenBubbleTip(BubbleTipType.Totem, new BubbleTipViewData(Node, Id));
}
