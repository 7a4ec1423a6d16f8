using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>Three figures on the lobby's table.</summary>
static class LobbyShow
{
    const float Towards = 180;

    public static void Build()
    {
        SceneShow.Build(Sources.Scene("Scene_3_0_Hall")!);
        SceneShow.Add("h001", Vector3.Zero, Towards).LocalScale = new Vector3(1.1f);
        SceneShow.Add("h030", new Vector3(-1.12f, 0, .45f), Towards - 14, start: .3f).LocalScale = new Vector3(.78f);
        SceneShow.Add("h036", new Vector3(1.12f, 0, .45f), Towards + 14, start: .6f).LocalScale = new Vector3(.78f);
        WindowShow.Build("SampleLobby");
    }
}
