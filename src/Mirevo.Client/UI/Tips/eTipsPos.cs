namespace Mirevo.Client.UI;

/// <summary>Side of a control on which a tip is shown.</summary>
public enum eTipsPos
{
    Auto = -1,
    Above = 0,
    Below = 1,
    Left = 2,
    Right = 3,
}
