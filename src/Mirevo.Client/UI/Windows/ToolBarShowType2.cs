namespace Mirevo.Client.UI;

/// <summary>Which of its right buttons the tool bar shows.</summary>
public static class ToolBarShowType2
{
    public const uint All = 0, MainPlayer = 1, Friend = 2, None = 3;
}
