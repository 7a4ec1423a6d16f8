namespace Mirevo.Client.Economy;

/// <summary>A page through which the player looks at a board from the seat of a match.</summary>
public abstract class BoardPage<TWindow, TState> : MallPage<TWindow, TState>
    where TWindow : BoardPage<TWindow, TState>
    where TState : THallState<TState>, new()
{
    const string BattleCamera = "UIHallMallScenePreviewBattle";

    protected abstract GoodsData? Board { get; }

    protected override void OnVisable()
    {
        base.OnVisable();
        ShowPeople(false);
        ShowBoard();
    }

    protected override void OnInvisable()
    {
        base.OnInvisable();
        CityRoleCamera.Instance?.SetCameraStatByName(BattleCamera, false);
        ShowPeople(true);
    }

    /// <summary>The names of those who stand in the lobby.</summary>
    static void ShowPeople(bool isShown)
    {
        if (UIHead.HasInstance)
            UIHead.IsVisable = isShown;
    }

    protected void ShowBoard()
    {
        if (Board is not { } board)
            return;
        CityRoleCamera.Instance?.SetCameraStatByName(BattleCamera, true);
        CitySceneManager.Instance.CreatBattleScene(board.ModelPath);
    }
}
