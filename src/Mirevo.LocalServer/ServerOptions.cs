using System.Security.Cryptography;

namespace Mirevo.LocalServer;

public sealed record ServerOptions
{
    /// <summary>0 lets the system pick a free one.</summary>
    public int Port { get; init; }

    /// <summary>Where accounts are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>
    /// The packaged configuration. Without its tables new accounts get a fixed set of goods; without its battle data there are
    /// no matches.
    /// </summary>
    public string? ConfigFolder { get; init; }

    /// <summary>
    /// A login must carry this, so that other programs and users of the machine can't open an account. Made anew for every
    /// run and handed over in memory. Empty: nobody is asked for one.
    /// </summary>
    public string RunToken { get; init; } = RandomNumberGenerator.GetHexString(32);

    /// <summary>
    /// Name of the resources that clients should have. The usual one is what a fresh installation records, so nothing is downloaded.
    /// </summary>
    public string Resources { get; init; } = "1.0";

    /// <summary>The content network that has them, such as "http://127.0.0.1:8000".</summary>
    public string ResourceAddress { get; init; } = "";

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>Requests a second that one connection may send for long; tools that measure speed raise it.</summary>
    public int RequestRate { get; init; } = LinkLimits.RequestRate;

    /// <summary>A match that was found begins when its players have confirmed that they are there.</summary>
    public bool ConfirmMatches { get; init; }

    /// <summary>Players can talk to each other. The game's own server has only one.</summary>
    public bool HasVoice { get; init; }

    /// <summary>Teams can talk only while they play.</summary>
    public bool HasVoiceInMatchesOnly { get; init; }

    /// <summary>Every kind of event runs, also those for which this server has no use.</summary>
    public bool AllEvents { get; init; }

    /// <summary>Accounts that one login name has, as after two servers were made one. The player keeps one of them.</summary>
    public IReadOnlyDictionary<string, string[]> Roles { get; init; } = new Dictionary<string, string[]>();

    /// <summary>Newcomers can go on with another player of this server, as after a move.</summary>
    public bool CanTakeOver { get; init; }

    /// <summary>Players are asked for their birthday and contact details, and the young play less.</summary>
    public bool HasAgeRules { get; init; }

    /// <summary>How strongly players are asked for a phone number.</summary>
    public BINDSWITCHTYPE PhoneQuestion { get; init; }

    /// <summary>Takes what would go to a phone: its number, and the code. There are no real messages.</summary>
    public Action<string, string> SendCode { get; init; } = static (_, _) => { };

    /// <summary>New players begin with the tutorial. Otherwise they know the game already.</summary>
    public bool HasTutorial { get; init; }

    /// <summary>Matches take no longer than their computer players need to move.</summary>
    public bool QuickMatches { get; init; }

    /// <summary>Adds rules that only some editions have.</summary>
    /// <param name="rules">Their names, with commas between them.</param>
    /// <exception cref="FormatException">One is unknown. The message is meant for whoever wrote it.</exception>
    public ServerOptions With(string rules) => rules.Split(',').Aggregate(this, static (options, rule) => rule switch
    {
        "ages" => options with { HasAgeRules = true },
        "phone" => options with { PhoneQuestion = BINDSWITCHTYPE.Tips },
        "phone-must" => options with { PhoneQuestion = BINDSWITCHTYPE.Must },
        "events" => options with { AllEvents = true },
        "takeover" => options with { CanTakeOver = true },
        _ => throw new FormatException($"There is no rule '{rule}'. Known are ages, phone, phone-must, events and takeover."),
    });
}
