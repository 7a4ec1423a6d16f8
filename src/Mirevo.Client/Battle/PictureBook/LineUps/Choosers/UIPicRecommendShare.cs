namespace Mirevo.Client.Battle;

/// <summary>Who gets to see a line-up: everybody, or a friend.</summary>
[Until(Stay.Login), ResourceConfig("UI/Templates/Hall/PicBook/PicRecommend/UIPicRecommendShare")]
public class UIPicRecommendShare : UIMenu<UIPicRecommendShare>
{
    public const uint WorldShare = 0, FriendShare = 1;

    /// <summary>A line-up is for a friend, who is chosen on this screen.</summary>
    public static readonly Signal<RecommendBaseItem, Node> FriendWanted = new();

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
                    FriendWanted.Invoke(lineUp, from.GetAbove<Canvas>()!.Node);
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

    static void ShareWithAll(RecommendBaseItem lineUp)
    {
        ChatMgr.Instance.OnRecommendClick(lineUp, static isTaken =>
        {
            if (isTaken && OnlineState.InMatch)
                UIPopupTips.ShowLocalized("picBook_Shared");
        });
        if (!OnlineState.InMatch) // whose chat doesn't show what is said to all
            FunctionSkip.OpenUI("UIChat", EChatType.WORLD_CHAT);
    }
}
