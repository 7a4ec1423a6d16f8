namespace Mirevo.Client.Battle;

/// <summary>A control of the match that is there or not. Null while its panel is missing.</summary>
public abstract class PanelView : ActiveView
{
    protected abstract Node? Shown { get; }

    public override bool GetCurValue() => Shown is { ActiveInTree: true };

    protected override void Apply() => Shown?.SetActive(IsActive);
}
