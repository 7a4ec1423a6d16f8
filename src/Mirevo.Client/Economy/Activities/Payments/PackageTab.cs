namespace Mirevo.Client.Economy;

/// <summary>One of several packages to choose from.</summary>
public class PackageTab : Component
{
    public Image Back;
    public Text Title;

    /// <summary>A frame, where the back is always the same.</summary>
    [Optional] public Node? Chosen;

    /// <summary>Something of the package waits to be collected.</summary>
    public Node RedNotice;

    Action? _choose;

    public void Show(string title, string back, bool isChosen, Action choose, bool isWaiting = false)
    {
        Title.Content = title;
        Back.SetSpriteDynamic(back);
        Chosen?.SetActive(isChosen);
        RedNotice.SetActive(isWaiting);
        _choose = isChosen ? null : choose;
    }

    public void Choose() => _choose?.Invoke();
}
