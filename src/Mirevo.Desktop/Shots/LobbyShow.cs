using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>Three figures on the lobby's table.</summary>
static class LobbyShow
{
    const float Towards = 180;

    public static void Build()
    {
        SceneShow.Build(Sources.Scene("Scene_3_0_Hall")!);
        SceneShow.Add("h001", Vector3.Zero, Towards).LocalScale = new Vector3(2);
        SceneShow.Add("h030", new Vector3(-2.02f, 0, .81f), Towards - 14, start: .3f).LocalScale = new Vector3(1.4f);
        SceneShow.Add("h036", new Vector3(2.02f, 0, .81f), Towards + 14, start: .6f).LocalScale = new Vector3(1.4f);
        WindowShow.Build("SampleLobby");
    }
}
