namespace Mirevo.Client.App;

/// <summary>A picture that a loading screen may show. Times are seconds of the server.</summary>
public class ADSInfo
{
    public int Id;

    /// <summary>A whole address, or a path on the content network.</summary>
    public string Res = "";

    /// <summary>A key of the texts, or the text itself.</summary>
    public string Title = "";

    /// <summary>How often the player has seen it, counted by the server.</summary>
    public int ShowCount;

    /// <summary>0 for any number of times.</summary>
    public int Limit;
    public long StartTime;
    public long EndTime;
    public ADSPAYTYPE IsPay;
    public ADSTYPE Type;

    /// <summary>Already shown in this round, so the others come first.</summary>
    public bool IsShowed
    {
        get => AccountProfile.GetProfileInt(Key, 1) == 0;
        set => AccountProfile.SetProfileInt(Key, value ? 0 : 1);
    }

    string Key => $"AdsInfoShowState{Id}";
}
