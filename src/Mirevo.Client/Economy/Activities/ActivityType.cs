namespace Mirevo.Client.Economy;

/// <summary>
/// Kinds of activities, as in <see cref="ACTIVITYTYPE"/>. The class of each is found by its name here, with a C before it.
/// </summary>
public static class ActivityType
{
    public const int NewPlayer = 1;
    public const int FirstCharge = 2;
    public const int PasspsrtType2 = 3;
    public const int PasspsrtType3 = 4;
    public const int FriendIngme = 5;
    public const int AllFight = 6;
    public const int SharingCode = 7;
    public const int AccumulativePay = 8;
    public const int AccumulativeCost = 9;
    public const int FirstPay = 10;
    public const int ItemExchange = 11;
    public const int RealationshipStar = 12;
    public const int LimitTimeBuff = 13;
    public const int GroupBuy = 14;
    public const int H5Links = 15;
    public const int Return = 16;
    public const int CrVVipRedPacket = 17;
    public const int PhotoShare = 18;
    public const int PelnoCyberWeek = 19;
    public const int PelnoYearEnd = 20;
    public const int Questionnaire = 21;
    public const int TrafficSteering = 22;
    public const int TimeLimitedShop = 23;
    public const int PhotoShareNews = 24;
    public const int H5LinksOverseas = 25;
    public const int TwitchPrime = 26;
    public const int BackflowBigInterface = 27;
    public const int FriendsRecruit = 28;
    public const int BackflowShop = 29;

    // Every player has these, without a row in a table.
    public const int LoginBindHXPlayer = 35;
    public const int SignIn = 36;
    public const int SetName = 37;
    public const int Match = 38;
    public const int Punishment = 39;
}
