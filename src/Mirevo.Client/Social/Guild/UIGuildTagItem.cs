namespace Mirevo.Client.Social;

public class UIGuildTagItem : UILink
{
    public Text TextLabel;

    /// <summary>Marks it while tags are being chosen.</summary>
    [Optional] public Node? Chosen;

    Action<int>? _onClick;

    public int TagID { get; private set; }

    public void Set(GuildTagData tag, bool isSelect = false, Action<int>? onClick = null)
    {
        (TagID, _onClick) = (tag.Id, onClick);
        TextLabel.Content = Localization.GetText(tag.Desc);
        Chosen?.SetActive(isSelect);
    }

    public void OnClick() => _onClick?.Invoke(TagID);
}
