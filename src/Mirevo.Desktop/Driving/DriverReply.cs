namespace Mirevo.Desktop;

/// <param name="Seen">What was found, in the order of the tree.</param>
/// <param name="Unreadable">What is wrong with texts, a sentence each.</param>
/// <param name="Errors">What the game has logged since the last reply.</param>
sealed record DriverReply(Sight[] Seen, string[] Unreadable, string[] Errors);
