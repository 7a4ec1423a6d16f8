@echo off
rem Builds what is needed and starts the game. Options go to the program: play --help
setlocal
pushd "%~dp0"
dotnet --version >nul 2>nul
if not %errorlevel%==0 popd & echo The .NET 10 SDK is missing: install it from https://dot.net and run this again. & pause & exit /b 1
if not exist obj md obj

rem Two builds at a time would write the same files. Windows lets only one have obj\turn, and takes it back however that one ends.
:turn
set built=
(call :build 9>obj\turn) 2>nul
if defined built goto built
if not defined waits echo Waiting for another build. If there is none, copy the project to a folder of your own.
set waits=yes
ping -n 2 127.0.0.1 >nul
goto turn

:built
popd
if not %built%==0 pause & exit /b 1
dotnet "%~dp0src\Mirevo.Desktop\bin\Release\net10.0\mirevo.dll" %*
exit /b %errorlevel%

:build
if not exist src\Mirevo.Desktop\bin\Release\net10.0\mirevo.dll echo Building. The first time takes a minute or two.
rem Without machine code a build leaves alone what a running game uses, so that a second player can start.
dotnet build src\Mirevo.Desktop -c Release -p:MachineCode=false -nologo -clp:ErrorsOnly 2>&1
set built=%errorlevel%
