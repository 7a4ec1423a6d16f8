namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class AccountTests : IDisposable
{
    readonly GameContent _content = new();
    readonly List<string> _told = [];

    public void Dispose() => _content.Dispose();

    static string? Toast => UIPopupTips.HasInstance ? UIPopupTips.Instance.Msg.Content : null;

    [Fact]
    public void NoticesAreReadBeforeTheLoginGoesOn()
    {
        UIPopupLoginNotice.Show([Notice("one", "text <a href=\"X\">here</a>"), Notice("two", "Prompt", isKey: true)], false, RESULT.Success,
            () => _told.Add("login"));
        var window = UIPopupLoginNotice.Instance;
        Assert.Equal(("one", "text ", "here", true),
            (window.txtTitle.Content, window.txtContent.Content, window.txtUrl.Content, window.ObjUrl.ActiveSelf));
        window.OnClickConfirm();
        Assert.Equal((Localization.GetText("Prompt"), false, 0), (window.txtContent.Content, window.ObjUrl.ActiveSelf, _told.Count));
        BackKey.Pressed.Invoke();
        Assert.Equal((false, 1), (UIPopupLoginNotice.HasInstance, _told.Count));

        UIPopupLoginNotice.Show(Notice("terms", "text"));
        Assert.Equal("terms", UIPopupLoginNotice.Instance.txtTitle.Content);
        Assert.Equal(["one", "two"], LoginNotices.Instance.ShowNotice.Select(static notice => notice.Title)); // the terms are no notice
    }

    /// <summary>Whoever tries again is let in by the server or not: it knows exceptions.</summary>
    [Theory]
    [InlineData(NOTICETYPE.Stop)]
    [InlineData(NOTICETYPE.SvWhiteList)]
    public void ANoticeThatClosesTheLoginIsShownOnce(NOTICETYPE type)
    {
        LoginNotices.Instance.StopWebNoticeList.Add(new CSDTNotice { Title = "one", NoticeType = type });
        foreach (var waits in (bool[])[true, false])
        {
            Assert.Equal(waits, LoginNotices.Instance.Show(static () => { }));
            Assert.Equal(waits, UIPopupLoginNotice.HasInstance);
            UIPopupLoginNotice.DestroyInstance();
        }
    }

    [Theory]
    [InlineData(RESULT.AccountFrozed, "Login_37")]
    [InlineData(RESULT.SvWhiteListAuthenticFail, "Login_38")]
    [InlineData(RESULT.Fail, "Login_39")]
    public void RefusalWithoutANoticeIsExplained(RESULT result, string key)
    {
        UIPopupLoginNotice.Show([], false, result);
        Assert.Equal(Localization.GetText(key), UIPopupLoginNotice.Instance.txtContent.Content);
    }

    [Fact]
    public void BlockedAccountIsToldUntilWhen()
    {
        var end = new DateTimeOffset(2030, 5, 6, 7, 8, 9, TimeSpan.Zero);
        UIPopupLoginNotice.Show([Notice("", "why", ts: end.ToUnixTimeSeconds())], false, RESULT.AccountFrozed);
        Assert.StartsWith("why\n", UIPopupLoginNotice.Instance.txtContent.Content);
        Assert.Contains("2030", UIPopupLoginNotice.Instance.txtContent.Content);
    }

    [Theory]
    [InlineData("1381234567", "PhoneBind_Tip_Input11Phone")]
    [InlineData("abcdefghijkl", "PhoneBind_Tip_InputRightPhone")]
    [InlineData("13812345678", null)]
    public void NumbersAreCheckedBeforeTheyAreSent(string number, string? complaint)
    {
        Assert.Equal(complaint == null, PhoneNumbers.CheckPhoneNumAvaliable(number));
        Assert.Equal(complaint == null ? null : Localization.GetText(complaint), Toast);
    }

    [Fact]
    public void BoundNumberIsShownInPartAndMustBeKnown()
    {
        SelfPlayerInfo.PhoneNumber = "13812345678";
        UIPopupPhoneNumBind.OpenUI();
        var window = UIPopupPhoneNumBind.Instance;
        Assert.Equal(("138XXXX5678", false), (window.txtOriginPhoneNum.Content, window.objPhoneNum.ActiveSelf));
        window.phoneConfirmInput.Text = "13812345679";
        window.OnPhoneConfirm();
        Assert.Equal((Localization.GetText("PhoneBind_Tip_InputOriginPhone"), false), (Toast, window.objPhoneNum.ActiveSelf));
        window.phoneConfirmInput.Text = "13812345678";
        window.OnPhoneConfirm();
        Assert.True(window.objPhoneNum.ActiveSelf);
        Assert.Empty(_content.Complaints);
    }

    [Fact]
    public void FirstNumberEarnsAnAward()
    {
        SelfPlayerInfo.PhoneNumber = "";
        UIPopupPhoneNumBind.OpenUI();
        var awards = CfgDataMgr.Instance.CommonCfgInfo!.BindPhoneNumberAwards.Select(award => (award.Id, (int)award.Count));
        Assert.Equal(awards,
            UIPopupPhoneNumBind.Instance.GoodsParentTra.Children.Select(cell => cell.Get<UIGoodsItem>()!.goodData!)
                .Select(item => (item.ID, item.Count)));
    }

    [Fact]
    public void MessageNeedsATopicAndATextAndWaitsForTheNextOne()
    {
        var before = Prefs.GetText("orskFeedBack", "");
        Prefs.SetText("orskFeedBack", "");
        UIPopupFeedback.ShowPopup();
        var window = UIPopupFeedback.Instance;
        Send("Feedback_ChooseType");
        window.TogBug.IsOn = true;
        Send("Feedback_ContentIsEmpty");
        window.inputContent.Text = "It\nworks";
        Send("Feedback_UploadSuccess");
        Assert.False(UIPopupFeedback.HasInstance);
        UIPopupFeedback.ShowPopup();
        window = UIPopupFeedback.Instance;
        (window.TogOther.IsOn, window.inputContent.Text) = (true, "Again");
        Send("Feedback_UploadTimeLimite");
        Prefs.SetText("orskFeedBack", before);

        void Send(string answer)
        {
            window.OnClickConfirm();
            Assert.Equal(Localization.GetText(answer), Toast);
        }
    }

    [Fact]
    public void BirthdayIsAskedTwice()
    {
        Util.SetSvrUtcTime(1_750_000_000);
        UIPopupBirthday.Show();
        var window = UIPopupBirthday.Instance;
        Assert.Equal(("2025", "06", 12),
            (window.DDYear.Options[window.DDYear.Value].Text, window.DDMonth.Options[window.DDMonth.Value].Text,
                window.DDMonth.Options.Count));
        window.OnClickConfirm();
        Assert.Equal(Localization.GetText("Login_44"), Toast);
        Assert.Empty(_content.Complaints);
    }

    static CSDTNotice Notice(string title, string text, bool isKey = false, long ts = 0) =>
        new() { Title = title, Content = text, Flag = isKey ? 1u : 0, Ts = ts };
}
