namespace Mirevo.Client.Config;

/// <summary>A bag of gifts that is shared as a link.</summary>
public class LuckyBagConfig
{
    public int scene;
    public string title = "";
    public string subhead = "";
    public string url = "";
    public uint actid;
    public uint noticeid;
}
