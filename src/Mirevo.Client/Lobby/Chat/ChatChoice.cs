namespace Mirevo.Client.Lobby;

/// <summary>An emote or a phrase that is said with a click.</summary>
public class ChatChoice : Component
{
    public Button Button;
    [Optional] public Image? Picture;
    [Optional] public Text? Words;

    /// <param name="shown">The name of a picture, or the words.</param>
    public void AddCopy(string? shown, Action click)
    {
        var copy = Node.Copy(Node.Parent!).Get<ChatChoice>()!;
        copy.Node.SetActive(true);
        copy.Picture?.SetSpriteDynamic(shown);
        if (copy.Words != null)
            copy.Words.Content = shown ?? "";
        copy.Button.OnClick.Add(click);
    }
}
