namespace Mirevo.Client.Battle;

/// <summary>A title and lines of text. Empty ones take no room.</summary>
public class TextBubbleTipData(string title, params string?[] infos)
{
    public string Title = title;
    public string?[] Infos = infos;
}
