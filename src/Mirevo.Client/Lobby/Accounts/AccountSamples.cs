namespace Mirevo.Client.Lobby;

sealed class AccountSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupPhoneNumBind)] = UIPopupPhoneNumBind.OpenUI,
        [nameof(UIPopupPhoneNumBind) + "-change"] = () =>
        {
            SelfPlayerInfo.PhoneNumber = "13800001234";
            UIPopupPhoneNumBind.OpenUI();
        },
        [nameof(UIPopupAccountBind)] = () => UIPopupAccountBind.OpenUI(),
        [nameof(UILoginBindHXPlayer)] = () =>
        {
            ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin() });
            var activity = (CLoginBindHXPlayer)ActivityManager.Instance.GetFromATLoginBindHXPlayer(ActivityType.LoginBindHXPlayer)!;
            activity.listPlayer.Add(new HxPlayerInfo { Id = "100238471", Name = "Marlow", HeadPic = 12002, Level = 12, Money = 4200,
                Diamond = 35, PassportLevel = 7 });
            activity.listPlayer.Add(new HxPlayerInfo { Id = "100771205", Name = "Pim the Patient", HeadPic = 12005, Level = 31,
                Money = 18250, PassportLevel = 40, IsHxPlayer = true });
            UILoginBindHXPlayer.ShowPopup();
        },
    };
}
