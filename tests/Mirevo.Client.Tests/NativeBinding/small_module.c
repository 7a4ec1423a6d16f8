/* A few entries of the fight replay engine and of the config store, as a real library would export them. */
#include <stdint.h>
#include <stdlib.h>
#include <string.h>

#define EXPORT __attribute__((visibility("default")))

typedef void (*reporter)(const char *message);
typedef void (*argument_reporter)(const char *message, const char *name);
typedef char *(*text_creator)(const char *text);

static reporter out_of_range, application;
static argument_reporter argument_null;
static text_creator create_text;

#define REGISTRATIONS(MODULE) \
    EXPORT void SWIGRegisterExceptionCallbacks_##MODULE(reporter app, reporter a, reporter b, reporter range, reporter c, reporter d, \
        reporter e, reporter f, reporter g, reporter h, reporter i) { application = app; out_of_range = range; } \
    EXPORT void SWIGRegisterExceptionArgumentCallbacks_##MODULE(argument_reporter a, argument_reporter null, argument_reporter b) \
        { argument_null = null; } \
    EXPORT void SWIGRegisterStringCallback_##MODULE(text_creator create) { create_text = create; }

REGISTRATIONS(MVBattleExporterModule)
REGISTRATIONS(MVConfigModule)
EXPORT void SWIGRegisterWStringCallback_MVConfigModule(void *create) { }

/* A fighter that tells how it moves */

typedef struct { int id; void (*moved)(void *context, int x, int y); void *context; int steps; } fighter;

EXPORT fighter *mv_new_BattleCharacter(void) { return calloc(1, sizeof(fighter)); }
EXPORT void mv_delete_BattleCharacter(fighter *self) { free(self); }
EXPORT void mv_BattleCharacter_id_set(fighter *self, int value) { self->id = value; }
EXPORT int mv_BattleCharacter_id_get(fighter *self) { return self->id; }
/* The other forty pairs are of no interest here. */
EXPORT void mv_BattleCharacter_director_connect(fighter *self, void *function, void *context)
    { self->moved = function; self->context = context; }
EXPORT int mv_BattleCharacter_tag_get(fighter *self) { return self->steps; }

/* The replay is the fighter itself. Any value but 0 is true. */
EXPORT int mv_IBattleMiddleware_advance(fighter *self) { self->moved(self->context, 3, 4); self->steps++; return 2; }

/* A buffer that refuses everything */

EXPORT void *mv_new_data_buf__SWIG_0(void) { return malloc(1); }
EXPORT void mv_delete_data_buf(void *self) { free(self); }
EXPORT uint8_t mv_data_buf_getitem(void *self, int index) { application("first"); out_of_range("second"); return 0; }
EXPORT void mv_data_buf_AddRange(void *self, void *values) { application("first"); argument_null("second", "values"); }

/* Texts */

EXPORT char *mv_AGetGameConfigStringByID(int id, const char *key) { return key ? create_text(key) : NULL; }
EXPORT int mv_AGetGameConfigIntByID(int id, const char *key) { return key ? (int)strlen(key) : -1; }
