/*
 * Drives a page of sample controls through typing, key presses, clicks, dragging and scrolling,
 * and reads the shown texts back after input.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

/// <summary>Plain controls, used as a player uses them.</summary>
public class ControlTests
{
    [Fact]
    public void FieldsButtonsAndListsAnswer()
    {
        using var player = new Player("--show", "SampleControls");
        // The field keeps 16 characters, so the text is cut after the blank behind "with";
        // Backspace then takes just that blank.
        player.Type("Odd Fellow with far too long a name", into: "Name");
        Assert.Equal("Odd Fellow with ", player.Read("NameText"));
        player.Press(KeyCode.Backspace);
        Assert.Equal("Odd Fellow with", player.Read("Name"));

        player.Click("Invite");
        player.WaitFor("Invited");

        Assert.False(player.Sees("Marlow"));
        player.Drag("Ivo", 0, 300);
        player.WaitFor("Marlow");
        player.Scroll("Friends", 20);
        player.WaitFor("Pim");
        player.Picture("controls");
        player.Close();
    }
}
