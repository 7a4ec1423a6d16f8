namespace Mirevo.Client.Social;

/// <summary>What a guild says about itself in a few words.</summary>
public class UIGuildTagItems : UILink
{
    public UIGuildTagItem TagItem;

    readonly List<UIGuildTagItem> _items = [];

    public override void Initialize() => TagItem.Node.SetActive(false);

    public void Set(IEnumerable<int> tags)
    {
        DoInitIfDont();
        _items.ShowFor([.. tags.Select(CfgDataMgr.Instance.GetGuildTagCfgByID).OfType<GuildTagData>()], TagItem, TagItem.Node.Parent!,
            static (item, tag) => item.Set(tag));
    }
}
