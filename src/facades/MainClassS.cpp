#include "facades/MainClassS.h"

MainClassS::~MainClassS() = default;
