namespace Mirevo.Client.BattleUI;

/// <summary>What a bubble points at and shows.</summary>
public class BubbleTipViewData(Node? target, object? data)
{
    public Node? Target = target;
    public object? Data = data;
}
