namespace Mirevo.Client.Battle;

/// <summary>The content of a bubble and what it points at.</summary>
public class BubbleTipViewData(Node? target, object? data)
{
    public Node? Target = target;
    public object? Data = data;
}
