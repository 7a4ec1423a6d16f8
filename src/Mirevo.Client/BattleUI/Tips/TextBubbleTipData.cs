namespace Mirevo.Client.BattleUI;

/// <summary>A title and lines of text; an absent line is an empty one.</summary>
public class TextBubbleTipData(string title, params string?[] infos)
{
    public string Title = title;
    public string?[] Infos = infos;
}
