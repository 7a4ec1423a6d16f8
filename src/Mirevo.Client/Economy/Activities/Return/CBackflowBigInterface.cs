namespace Mirevo.Client.Economy;

/// <summary>Pictures of what is new since the player was here last. Each leads to a window.</summary>
public class CBackflowBigInterface : PersonalActivity
{
    public override int ATType => ActivityType.BackflowBigInterface;
    public override uint AttachType => AttachTab.UIHallBackflowBigInterface;

    /// <summary>Written as "picture:window;page:text", with commas between them. Only the picture must be there.</summary>
    public IReadOnlyList<Poster> Posters =>
        [.. (Ref?.ShowParam ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Poster.Read)];

    protected override Reminder Reminds => Reminder.Once;
}

/// <param name="Picture">An address, a file of the content network, or a picture of the package.</param>
/// <param name="Window">Where it leads; empty for nowhere.</param>
/// <param name="Page">Null for the window's usual one.</param>
/// <param name="Text">The key of what stands on it.</param>
public sealed record Poster(string Picture, string Window, uint? Page, string Text)
{
    static readonly string[] _schemes = ["https:", "http:"];

    /// <summary>An address has a colon of its own.</summary>
    public static Poster Read(string entry)
    {
        var scheme = _schemes.FirstOrDefault(scheme => entry.StartsWith(scheme, StringComparison.OrdinalIgnoreCase)) ?? "";
        var parts = entry[scheme.Length..].Split(':');
        var target = parts.ElementAtOrDefault(1)?.Split(';') ?? [""];
        return new(scheme + parts[0], target[0], target.Length < 2 ? null : uint.TryParse(target[1], out var page) ? page : 0,
            parts.ElementAtOrDefault(2) ?? "");
    }

    public void Go()
    {
        if (Window != "")
            FunctionSkip.OpenUI(Window, Page);
    }
}
