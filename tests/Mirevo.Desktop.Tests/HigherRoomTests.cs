using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Mirevo.Desktop.Tests;

/// <summary>The rule that explains errors of the lower floors, in a house with one room on each of two floors.</summary>
public sealed partial class HigherRoomTests : IDisposable
{
    const string Project = """
        <Project Sdk="Microsoft.NET.Sdk">
          <PropertyGroup>
            <TargetFramework>net10.0</TargetFramework>
            <EnableDefaultCompileItems>false</EnableDefaultCompileItems>
          </PropertyGroup>
          <ItemGroup>
            <Compile Include="../Client/Economy/*.cs" />
          </ItemGroup>
          <Import Project="../Client/HigherRooms.targets" />
        </Project>
        """;

    readonly TestFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void WhoNamesATypeOfAHigherRoomIsToldSoAndNothingIsSaidOfOtherMistakes()
    {
        Write("Home/Home.csproj", Project);
        Write("Client/HigherRooms.targets", File.ReadAllText(Path.Combine(Repository.Root, "src/Mirevo.Client/HigherRooms.targets")));
        Write("Client/Lobby/TeamManager.cs", "public static partial class TeamManager;");
        Write("Client/Lobby/TeamManager.Rooms.cs", "static partial class TeamManager { class Nested; }");
        Write("Client/Lobby/UITeam.cs", "class UITeam;\n\nsealed partial class TeamState<T>;\nclass Shop;");

        const string Good = "class Bag { int Count() => 1; }";
        Write("Client/Economy/Bag.cs", Good.Replace("1", "TeamManager.Count + new TeamState<int>().Count + Nested.A + shop + UITaem.B"));
        var (code, told) = Build();
        Assert.NotEqual(0, code);
        Assert.Equal(["TeamManager.cs TeamManager", "UITeam.cs TeamState"],
            Explained().Matches(told).Select(line => line.Result("$1 $2")).Order(StringComparer.Ordinal));

        Write("Client/Economy/Bag.cs", Good);
        Assert.Equal(0, Build().Code);

        Write(".editorconfig", "[*.cs]\ndotnet_diagnostic.CA1822.severity = error");
        Assert.Contains("CA1822", Build().Told);
        Assert.Contains("CA1822", Build().Told); // asking the compiler about it has made nothing that passes for a build
    }

    [GeneratedRegex(@"(\w[\w.]*) : error : (\w+) lies in a higher room")]
    private static partial Regex Explained();

    void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_folder[file])!);
        File.WriteAllText(_folder[file], text);
    }

    (int Code, string Told) Build()
    {
        using var build = Process.Start(new ProcessStartInfo("dotnet", ["build", _folder["Home"], "-nologo", "-clp:ErrorsOnly"])
            { RedirectStandardOutput = true })!;
        var told = build.StandardOutput.ReadToEnd();
        build.WaitForExit();
        return (build.ExitCode, told);
    }
}
