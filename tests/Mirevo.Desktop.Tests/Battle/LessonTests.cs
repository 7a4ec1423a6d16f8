namespace Mirevo.Desktop.Tests.Battle;

/// <summary>The tutorial, from the first card to interest.</summary>
[Collection(nameof(Battle))]
public class LessonTests
{
    const int Lessons = 22;

    static UIGuideTipView Tip => UIGuideTipView.Instance!;

    /// <summary>The lesson that is being explained.</summary>
    static string? Said => UIGuideTipView.Instance is { IsOpen: true, ViewData: { } tip } ? tip.localContentKey : null;

    /// <summary>The player presses his piece and closes what is open before he does what he is asked.</summary>
    [Fact]
    public void WhatALessonSpeaksOfIsThereAgain()
    {
        using var match = new ShownMatch("match-lesson");
        var pieces = 0;
        var said = Learn(match, until: "Guide_GuideOver_1", lesson =>
        {
            pieces = Math.Max(pieces, match.Player.GetBattleCardCount(false));
            if (UIBattleHelper.GetOwnPieces().Find(static piece => piece.isInBoard) is { IsNotNull: true } piece)
                for (var press = 0; press < 2; press++)
                {
                    match.Press(piece.ModelRoot!.Position);
                    match.Run(.7f); // not a double click
                }
            UISwitchViewControl.Instance.CloseAllActiveView();
            match.Run(2);
            if (Said == lesson && Tip.ViewData!.GuideWindowType == GuideTipViewData.GuideWindow.Presenter)
                Assert.True(Tip.ImageSwitch_Target.Node.ActiveInTree, lesson);
            Assert.InRange(match.Player.GetBattleCardCount(false), pieces, pieces + 1);
        });
        Assert.Equal(Lessons, said.Count);
    }

    [Fact]
    public void NobodyIsAskedForWhatIsSold()
    {
        using var match = new ShownMatch("match-lesson");
        Learn(match, until: "Guide_BuyStarUp_01");
        BattleLogicHelper.LockController.req_SellChess(
            UIBattleHelper.GetOwnPieces().Find(static piece => piece.Res!.EntityResId / 1000 == 1001).CharacterData.handle);
        match.Run(1);
        Assert.NotEqual("Guide_BuyStarUp_01", Said);
        Learn(match, until: "Guide_Assembly_01");
        Follow(match);
        match.Run(3);
        Assert.Equal((null, true, false), (Said, UIBattleEquipPanel.Instance.IsOpen, BattleLogicHelper.IsPause)); // for the other pieces
        Assert.Equal(["Guide_GroupBuffTip_01"], Learn(match, until: "Guide_GroupBuffTip_01"));
    }

    /// <summary>Does what each lesson asks for.</summary>
    /// <param name="until">It is explained in the end, and not done yet.</param>
    /// <param name="before">Happens once a lesson can be read.</param>
    static List<string> Learn(ShownMatch match, string until, Action<string>? before = null)
    {
        var said = new List<string>();
        match.Until(() =>
        {
            if (UIRoundSelectEquipPanel.Instance.IsOpen)
            {
                match.Press(UIRoundSelectEquipPanel.Instance.Button_Close);
                UIHeroSelectPanel.Instance.Open();
            }
            if (Said is not { } lesson)
                return false;
            match.Run(1);
            if (!said.Contains(lesson))
            {
                said.Add(lesson);
                before?.Invoke(lesson);
            }
            if (lesson != until && lesson == Said)
                Follow(match);
            return lesson == until;
        }, seconds: 400);
        return said;
    }

    static void Follow(ShownMatch match)
    {
        var (tip, frame) = (Tip.ViewData!, GameContent.MiddleOf(Tip.ImageSwitch_Target.Node));
        if (tip.HandTarget is { } place)
            match.Drag(frame, GameContent.MiddleOf(place), static () => { });
        else
        {
            var pressed = tip.PressTarget is { } card ? GameContent.MiddleOf(card) : frame;
            match.Drag(pressed, pressed, static () => { });
        }
    }
}
