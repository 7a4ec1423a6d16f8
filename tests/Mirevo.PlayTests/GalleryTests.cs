/*
 * Opens each gallery page in a run of its own and clicks through its steps, checking the texts and
 * taking a picture after each. NextStep picks what to click and records it in the set it shares
 * with the loop, which ends when no new step is found.
 */
using Mirevo.Desktop;

namespace Mirevo.PlayTests;

/// <summary>Every page of the gallery with every step, as its buttons offer them.</summary>
public class GalleryTests
{
    public static TheoryData<string> Pages => [.. GalleryPage.Names];

    [Theory, MemberData(nameof(Pages))]
    public void AllStepsOfAPageWork(string page)
    {
        using var player = new Player("--show", $"gallery-{page}");
        player.WaitFor("Gallery");
        player.CheckTexts();
        player.Picture($"gallery-{page}");
        var done = new HashSet<string>();
        while (NextStep(player, done) is { } step)
        {
            player.Click($"Steps/{step}");
            player.CheckTexts();
            player.Picture($"gallery-{page}-{step}");
        }
        player.Close();
    }

    static string? NextStep(Player player, HashSet<string> done)
    {
        var steps = player.Look("Steps/TxtStep");
        // Add returns false for a text already in the set, so the search stops at the first new
        // step and marks it in the same move. Steps with equal texts count as one.
        if (Array.Find(steps, step => done.Add(step.Text)) is { } next)
            return next.Text;
        // The drag is measured between two steps, so with fewer there is nothing to measure.
        if (steps.Length < 2)
            return null;
        // The last step is pulled to where the first one stood: from X 400 to X 40 is a drag of
        // -360. If that shows nothing new either, null ends the loop.
        player.Drag($"Steps/{steps[^1].Text}", steps[0].X - steps[^1].X, 0); // there may be more at the right
        return Array.Find(player.Look("Steps/TxtStep"), step => done.Add(step.Text))?.Text;
    }
}
