namespace Mirevo.Client.Social;

/// <summary>One continent to choose from.</summary>
public class ContinentItem
{
    public string continentName = "";
    public bool isChoose;
    public Action<string>? OnClick;

    public static ContinentItem Create(string name, bool isChoose, Action<string> onClick) =>
        new() { continentName = name, isChoose = isChoose, OnClick = onClick };
}
