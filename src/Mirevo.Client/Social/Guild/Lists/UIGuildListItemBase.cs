namespace Mirevo.Client.Social;

/// <summary>A row of a guild list.</summary>
public abstract class UIGuildListItemBase : UILink, IScrollViewFillItem
{
    public Text TextName;
    public Image ImageCountry;
    public Node ImageSelect;

    UIGuildListView? _list;
    IGuildComparer? _data;

    public void SetFillParam(object? p, int idx)
    {
        _data = p as IGuildComparer;
        if (_data == null)
            return;
        _list ??= GetAbove<UIGuildListView>();
        ImageSelect.SetActive(_list?.SelectData?.Id == _data.Id);
        TextName.Content = _data.Name;
        Util.SetAreaIdentifySprite(ImageCountry, _data.Country, _data.Province);
        SetItem(_data);
        Get<RowEntrance>()?.Fill(idx);
    }

    public void OnSelect()
    {
        if (_data != null)
            _list?.Select(_data);
    }

    protected abstract void SetItem(IGuildComparer entry);
}
