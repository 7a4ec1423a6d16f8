using ImGuiNET;

namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class DebugGuiTests
{
    [Fact]
    public void WindowsAreDrawnAndTakeThePointer()
    {
        var takes = false;
        void Show()
        {
            ImGui.SetNextWindowPos(new Vector2(50, 50));
            ImGui.SetNextWindowSize(new Vector2(200, 100));
            ImGui.Begin("figures");
            ImGui.Text("128 figures");
            ImGui.End();
        }
        var picture = Display.Shoot(() =>
        {
            DebugGui.Add(Show);
            Input.Send(InputEvent.PointerAt(new Vector2(100, Display.Height - 100)));
        }, frames: 3);
        Display.Run(() =>
        {
            takes = DebugGui.TakesPointer;
            DebugGui.Remove(Show);
        });

        Assert.True(takes);
        Assert.NotEqual(picture[10, 10], picture[200, Display.Height - 60]); // the title bar
        Assert.Equal(picture[10, 10], picture[300, Display.Height - 60]);
    }

    /// <summary>Such as a menu whose button starts photographs, in which it must not be seen.</summary>
    [Fact]
    public void AWindowThatEndsItselfIsNoLongerDrawn()
    {
        void Show()
        {
            ImGui.SetNextWindowPos(new Vector2(50, 50));
            ImGui.SetNextWindowSize(new Vector2(200, 100));
            ImGui.Begin("menu");
            ImGui.End();
            DebugGui.Remove(Show);
        }
        var picture = Display.Shoot(() => DebugGui.Add(Show), frames: 3);
        Assert.Equal(picture[10, 10], picture[200, Display.Height - 60]);
    }
}
