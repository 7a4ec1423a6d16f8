namespace Mirevo.Client.Battle;

/// <summary>Who gets to see a line-up: everybody, or a friend.</summary>
[Until(Stay.Login), ResourceConfig("UI/Templates/Hall/PicBook/PicRecommend/UIPicRecommendShare")]
public class UIPicRecommendShare : UIMenu<UIPicRecommendShare>
{
    public const uint WorldShare = 0, FriendShare = 1;

    Action<uint>? _onBtnClick;

    /// <param name="onBtnClick">Gets <see cref="WorldShare"/> or <see cref="FriendShare"/>.</param>
    public static void OpenUI(Action<uint> onBtnClick)
    {
        ShowPopup();
        Instance?.InitUI(onBtnClick);
    }

    /// <param name="from">The page that shows the line-up.</param>
    public static void Share(RecommendBaseItem? lineUp, Component from)
    {
        if (lineUp is not null)
            OpenUI(kind =>
            {
                if (kind == FriendShare)
                    ShareWithFriend(lineUp, from.GetAbove<Canvas>()!.Node);
                else
                    ShareWithAll(lineUp);
            });
    }

    public void InitUI(Action<uint> onBtnClick) => _onBtnClick = onBtnClick;

    /// <param name="kind">One of the constants.</param>
    public void OnChoose(int kind)
    {
        var chosen = _onBtnClick;
        Close();
        chosen?.Invoke((uint)kind);
    }

    static void ShareWithFriend(RecommendBaseItem lineUp, Node screen) => UIHallSocialPanel.Choose(screen,
        Localization.GetText("picBook_ChooseFriend"), player =>
    {
        ChatMgr.Instance.OnPrivateChatClick(player.UserId, lineUp);
        UIChat.OpenUI(player.UserId);
    });

    static void ShareWithAll(RecommendBaseItem lineUp)
    {
        ChatMgr.Instance.OnRecommendClick(lineUp, static isTaken =>
        {
            if (isTaken && OnlineState.InMatch)
                UIPopupTips.ShowLocalized("picBook_Shared");
        });
        if (!OnlineState.InMatch) // whose chat doesn't show what is said to all
            UIChat.OpenUI(EChatType.WORLD_CHAT);
    }
}
