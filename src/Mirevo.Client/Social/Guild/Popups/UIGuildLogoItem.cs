namespace Mirevo.Client.Social;

public class UIGuildLogoItem : UILink
{
    public Image ImageLogo;
    public Node ImageSelect;

    int _id;
    Action<int>? _onSelect;

    public void Set(GuildTagData logo, bool isSelect, Action<int> onSelect)
    {
        (_id, _onSelect) = (logo.Id, onSelect);
        GuildUtility.SetGuildLogo(ImageLogo, logo.Id);
        ImageSelect.SetActive(isSelect);
    }

    public void OnClick() => _onSelect?.Invoke(_id);
}
