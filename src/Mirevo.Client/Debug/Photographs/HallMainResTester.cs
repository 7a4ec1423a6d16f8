/*
 * Photographs each chosen avatar on the stage of the lobby, then the lobby version of each chosen
 * board. ProcessTest requires an active lobby and hides the figures already there, so that
 * PhotographAvatar can show its own, one after the other. At the end the main scene of the lobby
 * is switched back in.
 */
using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>Avatars on the stage of the lobby, then boards behind it.</summary>
public class HallMainResTester : Tester
{
    const float TimeScale = 30, Settling = 5;

    public override IEnumerator ProcessTest()
    {
        var config = Get<TesterConfig>()!;
        if (!config.CheckCapturesSrc(ScreenCapturesSrc.HallMain) || !HallState.IsInstanceActive)
            yield break;
        UIHallMain.OpenUI();
        ClearAllPopups();
        try
        {
            using var stage = new Staging(TimeScale);
            foreach (var figure in CitySceneManager.Instance.playersModels)
                stage.Hide(figure?.Transform);
            foreach (var model in config.SelectPlayerSkins)
                yield return PhotographAvatar(model);
            foreach (var entry in config.SelectChessSkins)
            {
                var board = entry.Split(',')[0];
                // The lobby version of a board has the board's key with "_Hall" after it; anything
                // behind a comma is cut off first.
                CitySceneManager.Instance.CreatHallScene(board + "_Hall");
                yield return Wait.Seconds(Settling);
                yield return Photograph("HallScene/" + Path.GetFileName(board));
            }
        }
        finally
        {
            CitySceneManager.Instance.SwitchScene(HallMainState.Name, eFsmStateChange.BeginChange);
        }
    }

    IEnumerator PhotographAvatar(string model)
    {
        if (AvatarModels.Find(model) is not { } skin)
            yield break;
        // Disposed when this iterator ends, so one avatar is gone before the next is made.
        using var figure = new CRoleObjectEquip(skin.HighModelPath, TemplateSingletonRoot.Instance.Root, AvatarModels.ClothesOf(skin),
            bHighQua: true, bPlayAudio: false, bInitPlayAni: true);
        if (figure.Transform is { } node)
        {
            figure.SetLayer("MainScene");
            node.LocalPosition = GlobalConfig.Instance.modelPos[0].bate12Pos[0];
            // Multiplied, not set, so differences in size between models remain.
            node.LocalScale *= CityRoleCamera.Instance.localModelScale;
        }
        ClearAllPopups();
        yield return null;
        yield return Wait.Seconds(Settling);
        yield return Photograph("HallRole/" + model);
    }
}
