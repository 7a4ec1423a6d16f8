namespace Mirevo.Client.Social;

/// <summary>An office that a member can get or lose.</summary>
public class UIGuildRoleItem : UILink
{
    public Text TextTitle;
    public Node BtnTakeOffice, BtnDesignate;

    GUILDROLETYPE _roleType;
    Action<GUILDROLETYPE>? _onClick;

    /// <param name="hasIt">The member has the office now.</param>
    /// <param name="onClick">Gets the role that the member should have.</param>
    public void Set(GUILDROLETYPE role, bool hasIt, Action<GUILDROLETYPE> onClick)
    {
        (_roleType, _onClick) = (role, onClick);
        TextTitle.Content = GuildUtility.GetGuildRoleCountDescribe(role);
        BtnTakeOffice.SetActive(hasIt);
        BtnDesignate.SetActive(!hasIt);
    }

    public void TakeOffice() => _onClick?.Invoke(GUILDROLETYPE.Member);

    public void Designate() => _onClick?.Invoke(_roleType);
}
