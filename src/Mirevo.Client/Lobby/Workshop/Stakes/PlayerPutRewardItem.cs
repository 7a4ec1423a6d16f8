namespace Mirevo.Client.Lobby;

/// <param name="PlayerData">Null for computer players.</param>
public sealed record PlayerPutRewardItemData(PlayerInfo? PlayerData, int PutNum);

/// <summary>What somebody has staked.</summary>
public class PlayerPutRewardItem : Component
{
    public Text PlayerNameText, RewardNumText;
    public Image RewardIcon;

    /// <param name="isAuthor">Of the map, who has staked something for all rooms.</param>
    public void Init(PlayerPutRewardItemData data, string iconStr, bool isAuthor)
    {
        RewardIcon.SetSpriteDynamic(iconStr);
        PlayerNameText.Content = isAuthor ? Localization.GetText("Workshop_Room_WindowContent_1") : data.PlayerData?.UserName ?? "";
        RewardNumText.Content = $"{data.PutNum}";
    }
}
