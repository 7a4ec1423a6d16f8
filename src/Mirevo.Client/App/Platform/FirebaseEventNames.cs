namespace Mirevo.Client.App;

/// <summary>Events of the regional edition.</summary>
public static class FirebaseEventNames
{
    public const string RegisterCompleted = "register_completed";
    public const string LevelUp = "level_up";
    public const string TutorialStart = "tutorial_start";
    public const string TutorialCompleted = "tutorial_completed";
    public const string InAppPurchase = "in_app_purchase";
    public const string PurchaseConsider = "purchase_consider";
    public const string FollowFriend = "follow_friend";
    public const string FanFriend = "fan_friend";
    public const string GameInvite = "game_invite";
    public const string FirstPurchaseGift = "first_purchase_gift";
    public const string AppLaunch = "app_launch";
    public const string AppUpdate = "app_update";
    public const string LoginRewards = "login_rewards";
    public const string CustomMap = "custom_map";
    public const string ModeCasual = "mode_casual";
    public const string ModeRanked = "mode_ranked";
    public const string ModeFantasy = "mode_fantasy";
    public const string ReturnAward = nameof(ReturnAward);
}
