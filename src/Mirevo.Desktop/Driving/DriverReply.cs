namespace Mirevo.Desktop;

/// <param name="Seen">Controls found, in tree order.</param>
/// <param name="Unreadable">One sentence for each text that is hard to read.</param>
/// <param name="Errors">Errors logged since the last reply.</param>
sealed record DriverReply(Sight[] Seen, string[] Unreadable, string[] Errors);
