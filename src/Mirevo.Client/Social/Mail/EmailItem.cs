namespace Mirevo.Client.Social;

/// <summary>A mail in the list.</summary>
public sealed class EmailItem
{
    public required CSDTMail Mail { get; init; }

    public bool IsChoose { get; set; }

    public ulong ID => Mail.Id;

    public bool HaveAwards => Mail.Awards.Count > 0;

    /// <summary>As long as there is anything to collect, it counts as new.</summary>
    public bool IsRead => HaveAwards ? Mail.IsGetAward : Mail.IsRead;

    public DateTime MallDateTime => Util.GetSvrDateTime(Mail.Ts);

    /// <summary>What can be collected comes first, then what is new.</summary>
    public int IsSort => IsRead ? 2 : HaveAwards ? 0 : 1;
}
