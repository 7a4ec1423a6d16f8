namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class PopupQueueTests : IDisposable
{
    readonly GameContent _content = new();

    public PopupQueueTests() => HallState.CreateInstance();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void OneThingWaitsForTheOther()
    {
        ChatMgr.Instance.IsShowMarquee = false;
        SeasonMgr.Instance.cloneRankSeason = new CloneRankSeason { rankSeasonEval = new() };
        var first = Open<EmptyPage>();
        var later = Open<UIPopupUserInfo>();
        var queue = PopupManager.Instance.StartRoutine(PopupManager.Instance.ShowPopupTips())!;
        _content.Game.Run(5);
        Assert.True(ChatMgr.Instance.IsShowMarquee);
        Assert.NotNull(SeasonMgr.Instance.cloneRankSeason); // still behind the first one
        first.Close();
        _content.Game.Run(10);
        Assert.Null(SeasonMgr.Instance.cloneRankSeason);
        Assert.False(queue.IsOver);
        later.Close();
        _content.Game.Run(20);
        Assert.True(queue.IsOver);
        Assert.DoesNotContain(_content.Complaints, text => !text.StartsWith(nameof(Scheduler), StringComparison.Ordinal));
    }

    [Fact]
    public void NothingOpensOutsideTheLobby() => Assert.False(PopupManager.Instance.OpenPopup());

    static T Open<T>() where T : Component, new() => new RectNode(typeof(T).Name).Add<T>();

    /// <summary>Has no pictures to show, and stays all the same.</summary>
    sealed class EmptyPage : UIPopupActPage
    {
        protected override void OnVisable() { }
    }
}
