namespace Mirevo.Client.Battle;

/// <summary>All heroes.</summary>
[Pending]
public class UIHallPicBook : PendingMenu<UIHallPicBook>
{
    public static new void OpenUI(object? arg = null)
    {
        var key = "NewPlayer" + SelfPlayerInfo.UserId;
        if (AccountProfile.GetProfileInt(key, 0) < 1)
        {
            AccountProfile.SetProfileInt(key, 1);
            AccountProfile.Save();
        }
        PendingMenu<UIHallPicBook>.OpenUI(arg);
    }
}
