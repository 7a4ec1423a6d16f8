/*
 * Looks up and changes the members of a guild. Add and Remove set the count in Info from the list
 * in Extra, so changing the list directly would leave the count behind.
 */
namespace Mirevo.LocalServer.Guilds;

partial class Guild
{
    public string Id => Info.ID;

    public GuildMember? Find(string player) => Extra.Members.FirstOrDefault(member => member.Player == player);

    public int CountOf(GUILDROLETYPE role) => Extra.Members.Count(member => member.Role == role);

    public void Add(string player, GUILDROLETYPE role)
    {
        Extra.Members.Add(new GuildMember { Player = player, Role = role });
        Info.MemberCount = Extra.Members.Count;
    }

    public void Remove(GuildMember member)
    {
        Extra.Members.Remove(member);
        Info.MemberCount = Extra.Members.Count;
    }

    /// <summary>
    /// Other members keep their roles, so whoever replaces an owner has to change the former one's
    /// role as well.
    /// </summary>
    public void Lead(GuildMember member, string name)
    {
        member.Role = GUILDROLETYPE.Owner;
        (Info.Owner, Info.OwnerName) = (member.Player, name);
    }
}
