/*
 * Guards what chat windows cost when idle or very full, and how the lanes of flying comments are
 * laid out; xUnit makes a new instance for each case, so each has its own lobby until Dispose.
 */
namespace Mirevo.Client.Tests.Lobby;

/// <summary>A long evening with many friends.</summary>
[Collection(nameof(Game))]
public sealed class LongTalkTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Ten seconds in which the player only looks. Some things are looked at once a second.</summary>
    [Theory]
    [InlineData(nameof(UIChat)), InlineData(nameof(UIChat) + "-private"), InlineData(nameof(UIHallSocialPanel)),
        InlineData(nameof(UIPopupBulletScreen))]
    public void NothingIsAllocatedWhileNobodySpeaks(string window)
    {
        // 300 frames are ten seconds at 30 a second. Something done once a second may allocate in
        // 10 of them, and 20 leaves as much again.
        const int Frames = 300, MayAllocate = 20;
        Dictionary<string,
            Action> samples = new(new ChatSamples().All.Concat(new FriendSamples().All)) { [nameof(UIPopupBulletScreen)] =
                () => UIPopupBulletScreen.Show(true) };
        samples[window]();
        _lobby.Run(15);
        Assert.InRange(_lobby.FramesThatAllocate(Frames), 0, MayAllocate);
    }

    [Fact]
    public void OfAThousandLinesOnlyThoseInSightHaveRows()
    {
        const int Lines = 1000, MostRows = 12;
        new ChatSamples().All[nameof(UIChat) + "-long"]();
        var list = UIChat.Instance.Page.ScrollViewFiller;
        _lobby.Run(.1f);
        list.SkipTo(list.ItemsParams[Lines / 2].MsgId);
        _lobby.Run(.1f);
        Assert.Equal(Lines, list.ItemsParams.Count);
        // The lower bound matters too: with no rows at all, the jump to the middle would have left
        // the list empty.
        Assert.InRange(list.Node.GetAllBelow<ChatItem>().Count(), 1, MostRows);
    }

    [Fact]
    public void CommentsFlyBelowEachOther()
    {
        UIPopupBulletScreen.Show(true);
        _lobby.Run(.1f);
        var heights = UIPopupBulletScreen.Instance.Lanes.ConvertAll(static lane => lane.RectNode.Position.Y);
        // Distinct makes the expected list shorter if two lanes share a height: [5, 5, 3] becomes
        // [5, 3].
        Assert.Equal(heights.Distinct().OrderDescending(), heights);
    }
}
