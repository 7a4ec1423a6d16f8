@rem Builds what is needed and starts the game. Options go to the program: play --help
@setlocal
@pushd "%~dp0"
@dotnet --version >nul 2>nul
@if not %errorlevel%==0 popd & echo The .NET 10 SDK is missing: install it from https://dot.net and run this again. & pause & exit /b 1
@rem Without machine code a build leaves alone what a running game uses, so that a second player can start.
@dotnet build src\Mirevo.Desktop -c Release -p:MachineCode=false -nologo -clp:ErrorsOnly
@if not %errorlevel%==0 popd & pause & exit /b 1
@popd
@dotnet "%~dp0src\Mirevo.Desktop\bin\Release\net10.0\mirevo.dll" %*
