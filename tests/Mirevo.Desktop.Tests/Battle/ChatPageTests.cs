using Mirevo.Client.Battle;
using Mirevo.Client.Social;

namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class ChatPageTests
{
    /// <summary>A translated message may be higher than before, and out of sight.</summary>
    [Fact]
    public void TheTeamsPageGoesToTheTranslation()
    {
        using var match = new ShownMatch("match-team");
        for (var i = 0; i < 30; i++) ChatMgr.Instance.TellCamp(match.Player, new BattleChatCampInfo(CampMsgType.Text, $"{i}"));
        UIChat.ShowPopup();
        match.Run(.5f);
        var (page, first) = (UIChat.Instance.CampChatView.ScrollViewFiller, ChatMgr.Instance.GetChatMsgDatas(EChatType.CAMP_CHAT)[0].MsgId);
        UIChat.Instance.Tabs.TabClickEvent.Invoke(1);
        match.Run(.5f);
        Assert.True(page.IsShowEnd);

        ChatMgr.Instance.OnTranslateStateRefresh.Invoke(first);
        match.Run(.5f);
        Assert.Equal(0, page.Scroll.Content!.AnchoredPosition.Y, .5f);
        UIChat.Instance.Close();
    }
}
