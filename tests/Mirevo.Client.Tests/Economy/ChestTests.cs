/*
 * Checks that a chest broken off halfway leaves nothing behind for the next one. Open shows a
 * chest, ShowNext starts its opening and End breaks it off; Count, Chest and Effects then tell
 * whether it opened, whether it still stands there and how many effects are left on the stage.
 */
namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class ChestTests : IDisposable
{
    const uint Candy = 1000;

    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>
    /// The player leaves while it shakes. The next one is closed, lies still, and gives all its effects back when it has opened.
    /// </summary>
    [Theory]
    [InlineData(3286u)]
    [InlineData(3287u)]
    [InlineData(3288u)]
    public void AChestIsWholeAfterOneThatWasLeft(uint box)
    {
        // Effects looks below the node of this camera, so it must exist before the first count.
        CityRoleCamera.CreateInstance();
        var opened = 0;
        // The list of callbacks is static and outlives the test, so Count must be taken out again
        // in the finally block, even after a failed assert.
        OpenBoxAnimationEvent.PlaySwitchoverEffectAct.Add(Count);
        try
        {
            Open();
            UIPopupCommonOpenBox.Instance.ShowNext();
            _lobby.Run(1);
            Assert.NotEqual(0, Effects());
            UIPopupCommonOpenBox.Instance.End();
            _lobby.Run(.5f);
            Assert.Equal((0, 0), (opened, Effects()));

            Open();
            // The second chest must not inherit the opening state in which the first one was left.
            Assert.False(Chest()!.Get<Animator>()!.GetBool("OpenBox"));
            UIPopupCommonOpenBox.Instance.ShowNext();
            _lobby.Run(3);
            // Exactly one opening is counted over both chests, which shows that the first one
            // didn't finish late.
            Assert.Equal((1, null, 0), (opened, Chest(), Effects()));
        }
        finally
        {
            OpenBoxAnimationEvent.PlaySwitchoverEffectAct.Remove(Count);
        }

        void Open()
        {
            UIPopupCommonOpenBox.ShowUI(
                new List<CommonOpenBoxViweData> { CommonOpenBoxViweData.Creat(0, GoodsData.Create(box, 1)!,
                    [GoodsData.Create(Candy, 50)!]) });
            _lobby.Run(1.2f);
        }

        void Count() => opened++;
    }

    static OpenBoxAnimationEvent? Chest() => Scenes.Roots.SelectMany(root => root.GetAllBelow<OpenBoxAnimationEvent>()).FirstOrDefault();

    /// <summary>Those on the stage that anybody could see.</summary>
    static int Effects() => CityRoleCamera.Instance.Node.GetAllBelow<Particles>().Count(effect => effect.Effect.Contains("baoxiang"));
}
