namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class GuildTests : IDisposable
{
    readonly LobbyGame lobby = new();

    public void Dispose() => lobby.Dispose();

    /// <summary>Else "Remove" hits somebody else.</summary>
    [Fact]
    public void AListKeepsThePersonAndNotTheRow()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers)]();
        lobby.Run(1);
        var list = UIHallGuildMembers.Instance.Node.GetBelow<UIGuildListView>()!;
        list.Select(GuildManager.Instance.Guild.GetMember("3"));
        GuildManager.Instance.Guild.Members.RemoveAll(member => member.Id == "2");
        CEventManager.FireEvent(null, new CEvent.GuildListRefresh(GuildAttachTitleType.GuildMember));
        foreach (var column in (int[])[(int)GuildListSortType.Role, (int)GuildListSortType.Level, (int)GuildListSortType.Level])
        {
            list.SortBy(column);
            Assert.Equal("3", ((CGuild.Member)list.SelectData!).Id);
        }
    }
}
