namespace Mirevo.Client.UI;

/// <summary>Which of its left parts the tool bar shows: the menu of pages, and the money.</summary>
public static class ToolBarShowType
{
    public const uint All = 0, Toggle = 1, Award = 2, None = 3;
}
