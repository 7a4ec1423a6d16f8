namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class SharedPictureTests : IDisposable
{
    const uint Avatar = 10007, Nobody = 500;

    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Links come from tables and other programs: nonsense opens nothing, and an unknown picture is a welcome.</summary>
    [Theory]
    [InlineData(null, null, null)]
    [InlineData(AttachTab.None, null, null)]
    [InlineData(AttachTab.UIShareChessPlayer, null, null)] // of which avatar?
    [InlineData(AttachTab.UIShareChessPlayer, Avatar, AttachTab.UIShareChessPlayer)]
    [InlineData(AttachTab.UISharePassTaskGeneral, Avatar, null)] // an avatar is no task
    [InlineData(AttachTab.UISharePersonal, null, AttachTab.UISharePersonal)]
    [InlineData(Nobody, null, AttachTab.UIShareWelcome)]
    public void LinksOpenTheirPicture(uint? tab, uint? data, uint? opened)
    {
        UIShareCommon.OpenUI(data == null ? tab : new object?[] { tab, data });
        Assert.Equal(opened, UIShareCommon.HasInstance ? UIShareCommon.Instance.Tab : null);
        Assert.Equal(opened != null, ShareMgr.isOnShare);
    }

    /// <summary>A photo that doesn't arrive isn't shared without it, and the next picture doesn't wait for it any more.</summary>
    [Fact]
    public void APhotoThatNeverComesEndsTheShare()
    {
        UIShareCommon.OpenUI(AttachTab.UISharePhotoShare, "nowhere.png");
        _lobby.Run(1);
        Assert.True(UIShareCommon.HasInstance && FileDownloadMgr.IsLoading);
        var begin = Time.Real;
        while (UIShareCommon.HasInstance && Time.Real - begin < 15)
            _lobby.Run(.1f);
        Assert.False(UIShareCommon.HasInstance || UIShare.HasInstance || FileDownloadMgr.IsLoading || ShareMgr.isOnShare);
    }

    [Fact]
    public void APhotoIsForgottenWithItsPicture()
    {
        UIShareCommon.OpenUI(AttachTab.UISharePhotoShare, "nowhere.png");
        _lobby.Run(1);
        UIMenuManager.Close(Stay.Screen);
        Assert.False(FileDownloadMgr.IsLoading);
    }

    /// <summary>The window with the places shows the card itself, with the words that are on the picture.</summary>
    [Fact]
    public void TheCardGoesOnToWhereItIsShared()
    {
        UIShareCommon.ShowPopup();
        UIShareCommon.Instance.InitUI(AttachTab.UIShareChessPlayer, Avatar);
        var card = UIShareCommon.Instance.Card;
        var words = card.GetBelow<UIShareChessPlayer>()!.tips[0].Content;
        UIShare.OpenUI("", UIShareCommon.Instance);
        _lobby.Run(1);
        Assert.False(UIShareCommon.HasInstance);
        Assert.True(card.IsSelfOrBelow(UIShare.Instance.Node));
        Assert.Equal(words, card.GetBelow<UIShareChessPlayer>()!.tips[0].Content);
        Assert.NotEmpty(words);
    }

    /// <summary>Messengers answer, too. A failure leaves the window open for another place.</summary>
    [Theory]
    [InlineData("sv")]
    [InlineData("orsk")]
    public void TheAnswerEndsTheShare(string edition)
    {
        AppUtil.Reset();
        _lobby.Host[HostCalls.GetBuildChannelId] = edition;
        var shared = new List<eShareCommonType>();
        ShareMgr.Instance.Shared.Add(shared.Add);
        OpenShare();
        foreach (var code in (int[])[2, 0])
        {
            Assert.True(UIShare.HasInstance);
            PlatformBridge.Instance.ShareCallback.Invoke(nameof(PlatformType.Chirra), code);
            _lobby.Run(.5f);
        }
        Assert.False(UIShare.HasInstance);
        Assert.Equal([eShareCommonType.Almanac], shared);
    }

    /// <summary>They may come while the picture is still being made.</summary>
    [Fact]
    public void MessagesArentInThePicture()
    {
        UIScreenShot.OpenUI("");
        UIPopupTips.Show("Saved");
        ShareMgr.Instance.Capture().MoveNext();
        Assert.False(UIPopupTips.HasInstance || UIScreenShot.HasInstance);
    }

    /// <summary>A lost link may ask while a picture is shared.</summary>
    [Fact]
    public void QuestionsStandBeforeThePicture()
    {
        OpenShare();
        UIPopupDialog.OpenYesNo("", "Try again?", null);
        _lobby.Run(1);
        var hits = new List<HitResult>();
        EventSystem.RaycastAll(new Vector2(Screen.Width, Screen.Height) / 2, hits);
        Assert.NotNull(hits[0].Node!.GetAbove<UIPopupDialog>());
    }

    /// <summary>Whoever has saved the picture hasn't cancelled anything.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LeavingCancelsUnlessThePictureIsSaved(bool isSaved)
    {
        OpenShare();
        UIPopupTips.Hide();
        if (isSaved)
            UIShare.Instance.SavePicSucceed();
        UIShare.Instance.OnClickClose();
        Assert.Equal(isSaved ? null : Localization.GetText("Share_2"), UIPopupTips.HasInstance ? UIPopupTips.Instance.Msg.Content : null);
    }

    [Fact]
    public void TheOwnCardStaysUntilItIsShared()
    {
        UIHallShare.OpenUI();
        PlatformBridge.Instance.ShareCallback.Invoke(nameof(PlatformType.Copy), 2);
        Assert.True(UIHallShare.HasInstance);
        PlatformBridge.Instance.ShareCallback.Invoke(nameof(PlatformType.Copy), 0);
        Assert.False(UIHallShare.HasInstance || ShareMgr.isOnShare);
    }

    /// <summary>Large numbers are told in units of ten thousand.</summary>
    [Theory]
    [InlineData(10_000, 5 + 1)]
    [InlineData(123_456, 2 + 1)]
    public void MatchesOfAllPlayersStandInDigits(long matches, int pictures)
    {
        SelfPlayerInfo.WeMatchInfo.GlobalServerRound = matches;
        UIShareCommon.ShowPopup();
        UIShareCommon.Instance.InitUI(AttachTab.UIShareActivity, 0);
        var row = UIShareCommon.Instance.Card.GetBelow<UIShareActivity>()!.GlobalServerRound;
        Assert.Equal(pictures, row.Children.Count(digit => digit.ActiveSelf));
    }

    static void OpenShare()
    {
        UIShareCommon.ShowPopup();
        UIShareCommon.Instance.InitUI(AttachTab.UIShareAlmanac, null);
        UIShare.OpenUI("", UIShareCommon.Instance);
    }
}
