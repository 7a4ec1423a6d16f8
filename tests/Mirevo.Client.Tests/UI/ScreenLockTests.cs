/*
 * Checks that UIScreenLock stays up while a key is held, and that its callback tells of locks that
 * run out, not of those removed. Steps such as "5:2" add key 5 for 2 seconds and "-5" removes it.
 * The lock is static, so Dispose resets it before the package goes.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class ScreenLockTests : IDisposable
{
    readonly TestPackage _package = new();
    int _lapsed;

    public ScreenLockTests()
    {
        _package.AddTemplate("UI/Templates/Common/UIScreenLock", typeof(UIScreenLock));
        _package.Open();
    }

    public void Dispose()
    {
        UIScreenLock.Reset();
        _package.Dispose();
    }

    /// <summary>
    /// A time of 0 does not run out, and adding a key again replaces its time: "5:2 5:10" still
    /// locks after 6 seconds.
    /// </summary>
    [Theory]
    [InlineData("5:5", 6, false, 1)]
    [InlineData("5:5 -5", 0, false, 0)]
    [InlineData("5:5 6:0", 6, true, 0)]
    [InlineData("5:2 5:10", 6, true, 0)]
    [InlineData("5:2 5:10", 11, false, 1)]
    [InlineData("5:0 -6", 100, true, 0)]
    public void ScreenIsLockedWhileAnyKeyIsHeld(string steps, float seconds, bool isLocked, int lapses)
    {
        UIScreenLock.SetCallback(() => _lapsed++);
        foreach (var step in steps.Split(' '))
            if (step.StartsWith('-'))
                UIScreenLock.Remove(int.Parse(step[1..])); // another object of the same value
            else
                UIScreenLock.Add(int.Parse(step[..1]), int.Parse(step[2..]), bShow: true);
        _package.Game.Run(2, seconds / 2);
        Assert.Equal((isLocked, lapses), (UIScreenLock.HasInstance, _lapsed));
        Assert.Equal(isLocked && !steps.Contains("6:0"), UIScreenLock.Check(5));
    }
}
